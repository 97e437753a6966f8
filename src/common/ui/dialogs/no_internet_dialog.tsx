import { type Handle, pageStack } from '../../../app/page_stack'
import { LottieView } from '../lottie_view'
import { PillButton } from './pill_button'
import './utility_dialog.css'

/** Its button leaves the given page; without one it only closes the dialog, and what was typed stays. */
export function openNoInternetDialog(
  pageToLeave: Handle<unknown> | undefined,
  buttonSize: 'medium' | 'large',
) {
  const title = 'ইন্টারনেট কানেকশন নেই'
  return pageStack.openDialog(
    dialog => (
      <div class="utility-dialog-column">
        <LottieView path="assets/lottie/alert_icon.json" width={200} height={200} repeat={false} />
        <h2>{title}</h2>
        <PillButton
          text="আবার চেষ্টা করুন"
          size={buttonSize}
          onClick={() => {
            dialog.close()
            pageToLeave?.close(true)
          }}
        />
      </div>
    ),
    { class: 'utility-dialog', label: title },
  )
}
