/*
 * Tells the user that no printer is set up and leads to the search from its footer button. The
 * page is passed to the presenter, which closes it with true once a printer has been saved.
 */
import { Page } from '../../../../app/page'
import { usePage } from '../../../../app/page_stack_view'
import { AssetImage } from '../../../../assets/asset_image'
import './printer.css'
import { PrinterButton } from './printer_button'
import { PrinterConnectPresenter } from './printer_connect_presenter'

export function PrinterConnectView() {
  // The boolean is what the opener waits for: true makes the settings page load again, while
  // leaving without it ends that page too.
  const page = usePage<boolean>()
  return (
    <Page
      title="প্রিন্টার কানেক্ট করুন"
      footer={
        <PrinterButton
          text="প্রিন্টার খুঁজুন"
          onClick={() => new PrinterConnectPresenter().navigateToPrinterSearch(page)}
        />
      }
    >
      <div class="printer-connect">
        <AssetImage path="assets/images/printer_icon.png" width={100} />
        <h2>কোন প্রিন্টার কানেক্ট করা নেই</h2>
        <p>ইনভয়েস প্রিন্ট করতে প্রিন্টিং ডিভাইস কানেক্ট করে কাঙ্ক্ষিত কাগজের মাপ নির্ধারণ করুন</p>
        <p>কিভাবে প্রিন্টার ব্যাবহার করবেন</p>
      </div>
    </Page>
  )
}
