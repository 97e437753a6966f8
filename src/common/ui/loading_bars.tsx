import './loading_bars.css'

/** Shows the module's standard loading animation. Small parts, such as a picture, use `ProgressCircle`. */
export function LoadingBars({ size }: { size: number }) {
  return (
    <span class="loading-bars" style={{ fontSize: `${size}px` }} aria-hidden="true">
      <i />
      <i />
      <i />
    </span>
  )
}
