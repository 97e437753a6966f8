import { LoadingBars } from '../loading_bars'
import './loading_view.css'

/** Shows itself after a first pause: what the phone itself holds comes sooner, and nothing flashes then. */
export function LoadingView() {
  return (
    <div class="loading-view" aria-busy="true">
      <LoadingBars size={96} />
    </div>
  )
}
