import { type Handle, pageStack } from '../../../app/page_stack'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'

/**
 * Leads from a page whose sale has been emptied, replaced or paid meanwhile back to the counter, or to the placed order:
 * these show what there is.
 */
export function leaveChangedSale(
  page: Handle,
  home: 'PosLandingView' | 'PosOrderDetails' = 'PosLandingView',
) {
  ToastUtils.instance.showWarning('বিক্রিটি পরিবর্তিত হয়েছে, আবার চেষ্টা করুন')
  if (!pageStack.popTo(home)) page.close()
}
