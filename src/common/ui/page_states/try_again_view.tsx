import { shieldFromTaps } from '../../../app/tap_shield'
import { knownFailures } from '../../api/known_failures'
import './page_state.css'
import './try_again_view.css'

/** Where something could not be loaded. A toast has told why. */
export function TryAgainView({ onRetry }: { onRetry: () => void }) {
  return (
    <div class="page-state try-again-view">
      <p class="try-again-view-text">{knownFailures.genericBn}</p>
      <TryAgainButton onRetry={onRetry} />
    </div>
  )
}

/** Its place may be taken by a row that nobody meant to tap. */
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
