export function Icon({ address }: { address: string }) {
  return <span class="icon" style={{ maskImage: `url("${address}")` }} />
}
