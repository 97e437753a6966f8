import { CustomButton } from '../../../common/ui/buttons/custom_button'
import { ColorUtils } from '../../../common/ui/colors'

interface PrinterButtonProps {
  text: string
  isOutlined?: boolean
  /** Only the colour: the action decides for itself. */
  isEnabled?: boolean
  onClick: () => void
}

/** The wide button at the foot of the printer screens. */
export function PrinterButton({ text, isOutlined = false, isEnabled = true, onClick }: PrinterButtonProps) {
  const color = isEnabled ? ColorUtils.primary : ColorUtils.black_999999
  return (
    <div class="printer-button">
      <CustomButton
        text={text}
        textColor={isOutlined ? color : ColorUtils.white}
        fillColor={isOutlined ? ColorUtils.white : color}
        borderColor={color}
        onClick={onClick}
      />
    </div>
  )
}
