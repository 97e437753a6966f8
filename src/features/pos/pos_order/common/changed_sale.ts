import { type Handle, pageStack } from '../../../../app/page_stack'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'

/** Leads from a page whose sale has been emptied or replaced meanwhile back to the counter, which shows what there is. */
export function leaveChangedSale(page: Handle) {
  ToastUtils.instance.showWarning('বিক্রয় পরিবর্তিত হয়েছে, আবার চেষ্টা করুন')
  if (!pageStack.popTo('/pos_landing')) page.close()
}
