import { useGuardedTap } from '../../../common/ui/buttons/use_guarded_tap'
import './button_builder.css'

interface ButtonBuilderProps {
  text: string
  type?: 'button' | 'link'
  enabled?: boolean
  onClick: () => void
}

/** The button of the identity check: filled, or a text alone. */
export function ButtonBuilder({ text, type = 'button', enabled = true, onClick }: ButtonBuilderProps) {
  const tapped = useGuardedTap(onClick)
  return (
    <button
      type="button"
      class={type === 'link' ? 'button-builder' : 'button-builder button-builder-filled'}
      aria-disabled={!enabled}
      onClick={() => enabled && tapped()}
    >
      {text}
    </button>
  )
}
