import { AssetImage } from '../../../assets/asset_image'
import './button.css'

interface ButtonProps {
  text: string
  /** Filled for the main action of a page. */
  look?: 'filled' | 'outlined'
  /** True for an action that deletes something for good. */
  isRed?: boolean
  /**
   * True while the action isn't possible yet. The button is grey, but `onClick` is still called and decides.
   */
  isIdle?: boolean
  /** Path of the icon before the text. */
  icon?: string
  /** True for a button that opens the next page. */
  hasArrow?: boolean
  onClick: () => void
}

/** Shows a button that fills its container. Several buttons in a row share the width. */
export function Button({ text, look = 'filled', isRed, isIdle, icon, hasArrow, onClick }: ButtonProps) {
  const base = look === 'outlined' ? 'outlined-button' : 'green-button'
  const state = isIdle ? 'idle' : isRed ? 'red' : ''
  return (
    <button type="button" class={`button ${base} ${state}`} onClick={onClick}>
      {icon && <AssetImage path={icon} width={20} color="currentColor" />}
      {text}
      {hasArrow && <AssetImage path="assets/icons/arrow_forward.svg" />}
    </button>
  )
}
