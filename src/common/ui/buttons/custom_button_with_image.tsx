import { AssetImage } from '../../../assets/asset_image'
import { ColorUtils } from '../colors'
import { cssSize } from '../css_size'
import './custom_button_with_image.css'
import { useGuardedTap } from './use_guarded_tap'

interface CustomButtonModel {
  text?: string
  backgroundColor?: string
  textColor?: string
  borderColor?: string
  /** Path of an icon that stands before the text. */
  image?: string
  height?: number
  /** Without a width the button shares its row with its neighbours. */
  width?: number | string
  cornerRadius?: number
  marginLeft?: number
  marginRight?: number
  marginTop?: number
  marginBottom?: number
}

export function CustomButtonWithImage({
  text,
  backgroundColor = ColorUtils.white,
  textColor = ColorUtils.primary,
  borderColor = ColorUtils.primary,
  image,
  height = 48,
  width,
  cornerRadius = 0,
  marginLeft = 0,
  marginRight = 0,
  marginTop = 0,
  marginBottom = 0,
  onClick,
}: CustomButtonModel & { onClick: () => void }) {
  const style = {
    minHeight: `${height}px`,
    ...(width === undefined ? { flex: '1' } : { width: cssSize(width) }),
    margin: `${marginTop}px ${marginRight}px ${marginBottom}px ${marginLeft}px`,
    borderRadius: `${cornerRadius}px`,
    borderColor,
    background: backgroundColor,
    color: textColor,
  }
  return (
    <button type="button" class="custom-button-with-image" style={style} onClick={useGuardedTap(onClick)}>
      {image && <AssetImage path={image} width={20} color={textColor} />}
      {text}
    </button>
  )
}
