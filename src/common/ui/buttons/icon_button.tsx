import { AssetImage } from '../../../assets/asset_image'
import './icon_button.css'

interface IconButtonProps {
  /** Path of the picture. */
  path: string
  /** What screen readers say. */
  label: string
  size?: number
  color?: string
  class?: string
  onClick?: () => void
}

/** A picture to tap. However small it is drawn, the area that takes the tap is wide enough for a thumb. */
export function IconButton({ path, label, size, color, onClick, class: look = '' }: IconButtonProps) {
  return (
    <button type="button" class={`icon-button ${look}`} aria-label={label} onClick={onClick}>
      <AssetImage path={path} width={size} color={color} />
    </button>
  )
}
