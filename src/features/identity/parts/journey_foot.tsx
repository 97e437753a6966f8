import { JourneyButton } from './journey_button'
import './journey_foot.css'

interface JourneyFootProps {
  enabled?: boolean
  onContinue: () => void
}

/** The bar below a page, with the way on. */
export function JourneyFoot({ enabled, onContinue }: JourneyFootProps) {
  return (
    <div class="journey-foot">
      <JourneyButton text="এগিয়ে যান" enabled={enabled} onClick={onContinue} />
    </div>
  )
}
