import { useGuardedTap } from '../../../common/ui/buttons/use_guarded_tap'
import './journey_button.css'

interface ButtonBuilderProps {
  text: string
  type?: 'button' | 'link'
  enabled?: boolean
  onClick: () => void
}

/** The button of the identity check: filled, or a text alone. */
export function JourneyButton({ text, type = 'button', enabled = true, onClick }: ButtonBuilderProps) {
  const tapped = useGuardedTap(onClick)
  return (
    <button
      type="button"
      class={`journey-button ${type === 'link' ? 'link' : 'green-button'} ${enabled ? '' : 'idle'}`}
      aria-disabled={!enabled}
      onClick={() => enabled && tapped()}
    >
      {text}
    </button>
  )
}
