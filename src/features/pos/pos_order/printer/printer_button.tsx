import { CustomButtonWithImage } from '../../../../common/utils/buttons/custom_button_with_image'
import { ColorUtils } from '../../../../common/utils/values/colors'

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
    <CustomButtonWithImage
      text={text}
      height={44}
      width="calc(100% - 24px)"
      cornerRadius={24}
      marginLeft={12}
      marginRight={12}
      marginTop={12}
      marginBottom={12}
      textColor={isOutlined ? color : ColorUtils.white}
      backgroundColor={isOutlined ? ColorUtils.white : color}
      borderColor={color}
      onClick={onClick}
    />
  )
}
