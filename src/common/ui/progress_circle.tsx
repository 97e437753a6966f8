import './progress_circle.css'

/** Turns while something is on its way and nobody knows for how long. */
export function ProgressCircle({ size = 36 }: { size?: number }) {
  return (
    <span class="progress-circle" style={{ width: `${size}px`, height: `${size}px` }} aria-hidden="true" />
  )
}
