import { LoadingBars } from '../loading_bars'
import { Spoken } from '../spoken'
import './loading_view.css'

/** Shows itself after a first pause: what the phone itself holds comes sooner, and nothing flashes then. */
export function LoadingView() {
  return (
    <div class="loading-view" role="progressbar" aria-label={Spoken.loading}>
      <LoadingBars size={96} />
    </div>
  )
}
