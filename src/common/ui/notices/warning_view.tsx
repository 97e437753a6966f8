import { AssetImage } from '../../../assets/asset_image'
import { DashedBorder } from './dashed_border'
import './warning_view.css'

export interface WarningViewModel {
  /** Path of the icon before the message. */
  icon: string
  message: string
  textColor: string
  backgroundColor: string
  borderColor: string
  /** How long the dashes of the border are. */
  dash?: number
}

/** A notice in a dashed box. */
export function WarningView({
  icon,
  message,
  textColor,
  backgroundColor,
  borderColor,
  dash = 4,
}: WarningViewModel) {
  return (
    <div class="warning-view" style={{ color: textColor, background: backgroundColor }}>
      <DashedBorder color={borderColor} radius={5} dash={dash} gap={2} />
      <AssetImage path={icon} width={18} />
      <p>{message}</p>
    </div>
  )
}
