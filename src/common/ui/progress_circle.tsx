import './progress_circle.css'

/** Shows a turning circle while something loads. */
export function ProgressCircle({ size = 36 }: { size?: number }) {
  return (
    <span class="progress-circle" style={{ width: `${size}px`, height: `${size}px` }} aria-hidden="true" />
  )
}
