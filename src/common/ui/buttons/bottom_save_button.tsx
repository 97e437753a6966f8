import { ColorUtils } from '../colors'
import './bottom_save_button.css'
import { useGuardedTap } from './use_guarded_tap'

interface BottomButtonModel {
  label: string
  /** Only the colour: a grey button still calls its action, which decides for itself. */
  enabled?: boolean
  height?: number
  cornerRadius?: number
  /** For an action that knows by itself when it is under way: a tap may soon follow one that was refused. */
  takesEveryTap?: boolean
}

/** The bar under a form or a cart, with one wide button. */
export function BottomSaveButton({
  label,
  enabled = true,
  height = 80,
  cornerRadius = 24,
  takesEveryTap = false,
  onClick,
}: BottomButtonModel & { onClick: () => void }) {
  const guardedTap = useGuardedTap(onClick)
  const background = enabled ? ColorUtils.primary : ColorUtils.black_999999
  return (
    <div class="bottom-save-button-bar" style={{ minHeight: `${height}px` }}>
      <button
        type="button"
        class="bottom-save-button"
        style={{ borderRadius: `${cornerRadius}px`, background }}
        onClick={takesEveryTap ? onClick : guardedTap}
      >
        {label}
      </button>
    </div>
  )
}
