import { pageStack } from '../../../app/page_stack'
import { LottieView } from '../lottie_view'
import { PillButton } from './pill_button'
import './utility_dialog.css'

/** Opens a dialog about a missing network. Its button calls `onConfirm`, but the back key doesn't. */
export function openNoInternetDialog(buttonSize: 'medium' | 'large', onConfirm?: () => void) {
  const title = 'ইন্টারনেট কানেকশন নেই'
  return pageStack.openDialog(
    dialog => (
      <div class="utility-dialog-column">
        <LottieView path="assets/lottie/alert_icon.json" width={200} height={200} />
        <h2>{title}</h2>
        <PillButton
          text="আবার চেষ্টা করুন"
          size={buttonSize}
          onClick={() => {
            dialog.close()
            onConfirm?.()
          }}
        />
      </div>
    ),
    { class: 'utility-dialog', label: title },
  )
}
