import './green_band.css'

/** Heads the data of a card. */
export function GreenBand({ title }: { title: string }) {
  return <h2 class="green-band">{title}</h2>
}
