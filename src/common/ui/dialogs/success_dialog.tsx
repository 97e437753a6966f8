import { pageStack } from '../../../app/page_stack'
import { LottieView } from '../lottie_view'
import { PillButton } from './pill_button'
import './success_dialog.css'
import './utility_dialog.css'

export function openSuccessDialog(message: string, buttonSize: 'medium' | 'large') {
  return pageStack.openDialog(
    dialog => (
      <div class="utility-dialog-column">
        <LottieView path="assets/lottie/green_check.json" width={190} height={190} />
        <h2 class="success-dialog-message">{message}</h2>
        <PillButton text="ঠিক আছে" size={buttonSize} onClick={() => dialog.close()} />
      </div>
    ),
    { class: 'utility-dialog', label: message },
  )
}
