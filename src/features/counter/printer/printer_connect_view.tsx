import { openScreen } from '../../../app/open_screen'
import { Page } from '../../../app/page'
import { usePage } from '../../../app/page_stack_view'
import { AssetImage } from '../../../assets/asset_image'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { VideoViewSection } from '../../../common/ui/video_view_section'
import type { PrinterSettings } from './printer_settings'
import './printer.css'

export function PrinterConnectView({ printerData }: { printerData: PrinterSettings }) {
  const page = usePage('PrinterConnectView')
  /** Opens the search. If a printer was saved there, closes this page too. */
  const search = async () => {
    if (await openScreen('PrinterSearchView').result) page.close(true)
  }
  const video = printerData.training_video?.[0]
  return (
    <Page title="প্রিন্টার কানেক্ট করুন" footer={<PageButton label="প্রিন্টার খুঁজুন" onClick={search} />}>
      <div class="printer-connect">
        <AssetImage path="assets/images/printer_icon.png" width={100} />
        <h2>কোন প্রিন্টার কানেক্ট করা নেই</h2>
        <p>ইনভয়েস প্রিন্ট করতে প্রিন্টিং ডিভাইস কানেক্ট করে কাঙ্ক্ষিত কাগজের মাপ নির্ধারণ করুন</p>
        {video && <VideoViewSection video={video} />}
        <p>কিভাবে প্রিন্টার ব্যাবহার করবেন</p>
      </div>
    </Page>
  )
}
