import { Labels } from '../labels'
import { LoadingBars } from '../loading_bars'
import './loading_view.css'

/** Shows the loading animation after 300 ms, so that it doesn't flash when the data is on the phone. */
export function LoadingView() {
  return (
    <div class="loading-view" role="progressbar" aria-label={Labels.loading}>
      <LoadingBars size={96} />
    </div>
  )
}
