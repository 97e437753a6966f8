import { pageStack } from '../../../app/page_stack'
import { Button } from '../buttons/button'
import { IconButton } from '../buttons/icon_button'
import { Labels } from '../labels'
import { LottieView } from '../lottie_view'
import './utility_dialog.css'
import './wrong_data_dialog.css'

/** Tells the owner that the data is wrong. The result is true if the same data is to be sent again. */
export function openWrongDataDialog() {
  const title = 'তথ্য ভুল হয়েছে'
  return pageStack.openDialog<true>(
    dialog => (
      <div class="utility-dialog-column wrong-data-dialog">
        <IconButton
          class="wrong-data-dialog-close"
          path="assets/icons/close.svg"
          label={Labels.close}
          onClick={() => dialog.close()}
        />
        <LottieView path="assets/lottie/alert_icon.json" width={120} height={120} />
        <h2>{title}</h2>
        <p class="wrong-data-dialog-message">অনুগ্রহ করে সঠিক তথ্য দিয়ে পুনরায় চেষ্টা করুন</p>
        <Button text="আবার চেষ্টা করুন" onClick={() => dialog.close(true)} />
        <Button text="এখন নয়" look="outlined" onClick={() => dialog.close()} />
      </div>
    ),
    { class: 'utility-dialog', label: title },
  )
}
