import { pageStack } from '../../../app/page_stack'
import { bengaliDigits } from '../../../common/formats/amounts'
import { LaunchUtils } from '../../../common/host/launch_utils'
import { Button } from '../../../common/ui/buttons/button'
import { showFailure } from '../../../common/ui/toasts/toasts'
import { PaymentSheet } from './payment_sheet'
import './hotline_sheet.css'

const hotline = import.meta.env.VITE_SUPPORT_HOTLINE

/** Shows the hotline's number, for the gateway that only takes applications by telephone. */
export function openHotlineSheet() {
  pageStack.openDialog(
    sheet => (
      <PaymentSheet sheet={sheet}>
        <button
          type="button"
          class="hotline-sheet-number"
          onClick={() => LaunchUtils.sendCall(hotline).catch(showFailure)}
        >
          আবেদনের বিস্তারিত জানতে <b>{bengaliDigits(hotline)}</b> নম্বরে যোগাযোগ করুন ।
        </button>
        <Button text="বুঝতে পেরেছি " onClick={() => sheet.close()} />
      </PaymentSheet>
    ),
    { shape: 'sheet', tapOutside: 'closes', class: 'hotline-sheet', label: 'আবেদনের বিস্তারিত জানতে' },
  )
}
