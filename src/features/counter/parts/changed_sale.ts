import { type Handle, pageStack } from '../../../app/page_stack'
import { toasts } from '../../../common/ui/toasts/toasts'

/**
 * Leads from a page whose sale has been emptied, replaced or paid meanwhile back to the counter, or to the placed order:
 * these show what there is.
 */
export function leaveChangedSale(
  page: Handle,
  home: 'PosLandingView' | 'PosOrderDetails' = 'PosLandingView',
) {
  toasts.showWarning('বিক্রিটি পরিবর্তিত হয়েছে, আবার চেষ্টা করুন')
  if (!pageStack.popTo(home)) page.close()
}
