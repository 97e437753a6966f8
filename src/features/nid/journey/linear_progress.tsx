import './linear_progress.css'

/** An endless green bar. */
export function LinearProgress() {
  return <div class="linear-progress" role="progressbar" aria-label="Loading" />
}
