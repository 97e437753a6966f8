import { ColorUtils } from '../colors'
import { CustomButton } from './custom_button'
import './bottom_sheet_buttons.css'

interface SingleProps {
  text: string
  onClick: () => void
  /** Green, unless told otherwise. */
  fillColor?: string
  borderColor?: string
}

/** The one wide button under a page. Unlike that of `BottomSaveButton` it takes every tap. */
export function CustomSingleButtonBottomSheet(props: SingleProps) {
  return (
    <div class="bottom-sheet-buttons">
      <CustomButton {...props} />
    </div>
  )
}

interface DualProps {
  leftText: string
  rightText: string
  onLeft: () => void
  onRight: () => void
}

export function CustomDualButtonBottomSheet({ leftText, rightText, onLeft, onRight }: DualProps) {
  return (
    <div class="bottom-sheet-buttons">
      <CustomButton
        text={leftText}
        onClick={onLeft}
        textColor={ColorUtils.primary}
        fillColor={ColorUtils.white}
        width="43vw"
      />
      <CustomButton text={rightText} onClick={onRight} width="43vw" />
    </div>
  )
}
