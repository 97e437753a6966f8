import { AssetImage } from '../../../assets/asset_image'
import './button.css'

interface ButtonProps {
  text: string
  /** The one that a page is there for is filled. */
  look?: 'filled' | 'outlined'
  /** Takes away what can't be had back. */
  isRed?: boolean
  /** Grey: what it does can't be done yet. It still takes every tap, and its action decides. */
  isIdle?: boolean
  /** Path of an icon that stands before the text. */
  icon?: string
  /** Leads on to the next page. */
  hasArrow?: boolean
  onClick: () => void
}

/** As wide as its place; several in a row share it. */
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
