import { AssetImage } from '../../../assets/asset_image'
import { ColorUtils } from '../colors'
import { DashedBorder } from './dashed_border'
import './warning_view.css'

export interface WarningViewModel {
  /** Path of the icon before the message. */
  icon: string
  message: string
  textColor?: string
  backgroundColor?: string
  borderColor?: string
  /** How long the dashes of the border are. */
  dash?: number
}

/** Of a notice that only advises. */
export const adviceColors = {
  textColor: ColorUtils.blue_335CA6,
  backgroundColor: ColorUtils.blue_EFF5FF,
  borderColor: ColorUtils.blue_63A0F8,
}

/** A notice in a dashed box, in the colours of a warning unless told otherwise. */
export function WarningView({
  icon,
  message,
  textColor = ColorUtils.yellow_B1840E,
  backgroundColor = ColorUtils.yellow_FFFAEB,
  borderColor = ColorUtils.yellow_EEB50B,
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
