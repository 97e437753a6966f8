import './green_band.css'

/** Shows the heading above the data of a card. */
export function GreenBand({ title }: { title: string }) {
  return <h2 class="green-band">{title}</h2>
}
