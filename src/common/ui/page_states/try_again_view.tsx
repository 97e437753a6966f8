import { shieldFromTaps } from '../../../app/tap_shield'
import { knownFailures } from '../../api/known_failures'
import './page_state.css'
import './try_again_view.css'

/** Shows that loading has failed, with a retry button. A toast has shown the reason. */
export function TryAgainView({ onRetry }: { onRetry: () => void }) {
  return (
    <div class="page-state try-again-view">
      <p class="try-again-view-text">{knownFailures.genericBn}</p>
      <TryAgainButton onRetry={onRetry} />
    </div>
  )
}

/** Shows the retry button. A list row may replace it, so further taps are ignored for a moment. */
export function TryAgainButton({ onRetry }: { onRetry: () => void }) {
  const retry = () => {
    shieldFromTaps()
    onRetry()
  }
  return (
    <button type="button" class="green-button try-again-view-button" onClick={retry}>
      আবার চেষ্টা করুন
    </button>
  )
}
