import { AssetImage } from '../../../assets/asset_image'
import './icon_button.css'

interface IconButtonProps {
  /** Path of the icon. */
  path: string
  /** The name for screen readers. */
  label: string
  size?: number
  color?: string
  class?: string
  onClick?: () => void
}

/** Shows an icon that can be tapped. Its touch area is at least 44 px wide and high. */
export function IconButton({ path, label, size, color, onClick, class: look = '' }: IconButtonProps) {
  return (
    <button type="button" class={`icon-button ${look}`} aria-label={label} onClick={onClick}>
      <AssetImage path={path} width={size} color={color} />
    </button>
  )
}
