import { Labels } from '../../../common/ui/labels'
import '../../../common/ui/progress_circle.css'
import './linear_progress.css'

/** Shows a green bar that moves until it is removed. */
export function LinearProgress() {
  return <div class="linear-progress progress-circle-still" role="progressbar" aria-label={Labels.loading} />
}
