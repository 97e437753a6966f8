import { AssetImage } from '../../../assets/asset_image'
import { cssSize } from '../css_size'
import './custom_button.css'
import { ColorUtils } from '../colors'

interface CustomButtonProps {
  text: string
  /** Without an action the button looks the same and ignores taps. */
  onClick?: () => void
  textColor?: string
  fillColor?: string
  borderColor?: string
  width?: number | string
  hasArrow?: boolean
}

/** The pill button of the payment screens, filled with green unless told otherwise. */
export function CustomButton({
  text,
  onClick,
  textColor = ColorUtils.white,
  fillColor = ColorUtils.primary,
  borderColor = ColorUtils.primary,
  width = '100%',
  hasArrow = false,
}: CustomButtonProps) {
  return (
    <button
      type="button"
      class="custom-button"
      style={{ width: cssSize(width), color: textColor, background: fillColor, borderColor }}
      onClick={onClick}
    >
      {text}
      {hasArrow && <AssetImage path="assets/icons/arrow_forward.svg" color={ColorUtils.white} />}
    </button>
  )
}
