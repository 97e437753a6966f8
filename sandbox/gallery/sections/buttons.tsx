import { BottomSaveButton } from '../../../src/common/ui/buttons/bottom_save_button'
import {
  CustomDualButtonBottomSheet,
  CustomSingleButtonBottomSheet,
} from '../../../src/common/ui/buttons/bottom_sheet_buttons'
import { CustomButtonWithImage } from '../../../src/common/ui/buttons/custom_button_with_image'
import { ColorUtils } from '../../../src/common/ui/colors'
import { CustomAppBar } from '../../../src/common/ui/custom_app_bar'
import { ToastUtils } from '../../../src/common/ui/toasts/toast_utils'
import { Specimen } from '../gallery'

export const title = 'Buttons and bars'

const tapped = () => ToastUtils.instance.showInfo('Tapped')

export function Section() {
  return (
    <>
      <Specimen name="BottomSaveButton">
        <BottomSaveButton label="বিল ৳১,২০০.৫০" onClick={tapped} />
      </Specimen>
      <Specimen name="BottomSaveButton, grey">
        <BottomSaveButton label="আপডেট করুন" enabled={false} onClick={tapped} />
      </Specimen>
      <Specimen name="BottomSaveButton, long">
        <BottomSaveButton label="আপনার ব্যাবসার নাম ও ঠিকানা সহ সকল তথ্য সেভ করুন" onClick={tapped} />
      </Specimen>
      <Specimen name="CustomButtonWithImage, two in a row" onSheet>
        <div style={{ display: 'flex', gap: '12px' }}>
          <CustomButtonWithImage
            text="বাদ দিন"
            image="assets/images/ic_cross_circle.svg"
            cornerRadius={24}
            onClick={tapped}
          />
          <CustomButtonWithImage
            text="ডিসকাউন্ট যোগ করুন"
            textColor={ColorUtils.white}
            backgroundColor={ColorUtils.primary}
            cornerRadius={24}
            onClick={tapped}
          />
        </div>
      </Specimen>
      <Specimen name="CustomButtonWithImage, square corners, empty" onSheet>
        <CustomButtonWithImage width={120} height={40} onClick={tapped} />
      </Specimen>
      <Specimen name="CustomSingleButtonBottomSheet">
        <CustomSingleButtonBottomSheet
          text="এগিয়ে যান"
          onClick={tapped}
          fillColor={ColorUtils.primary}
          borderColor={ColorUtils.primary}
        />
      </Specimen>
      <Specimen name="CustomDualButtonBottomSheet">
        <CustomDualButtonBottomSheet leftText="রাজি না" rightText="রাজি" onLeft={tapped} onRight={tapped} />
      </Specimen>
      <Specimen name="CustomAppBar">
        <CustomAppBar title="পেমেন্ট সার্ভিস" onBack={tapped} />
      </Specimen>
      <Specimen name="CustomAppBar, long">
        <CustomAppBar title="প্রয়োজনীয় ডকুমেন্ট আপলোড ও ব্যাংক তথ্য সেট-আপ" onBack={tapped} />
      </Specimen>
    </>
  )
}
