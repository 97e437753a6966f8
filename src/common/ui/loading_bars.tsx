import './loading_bars.css'

/** The module's one look for whatever is worth waiting for. Small things, such as a picture, have a circle. */
export function LoadingBars({ size }: { size: number }) {
  return (
    <span class="loading-bars" style={{ fontSize: `${size}px` }} aria-hidden="true">
      <i />
      <i />
      <i />
    </span>
  )
}
