import { type Handle, pageStack } from '../../../app/page_stack'
import { toasts } from '../../../common/ui/toasts/toasts'

/**
 * Leaves a page whose sale was emptied, replaced or paid while the page was open. Shows a message and returns
 * to the counter or the placed order, which show the present state.
 */
export function leaveChangedSale(
  page: Handle,
  home: 'PosLandingView' | 'PosOrderDetails' = 'PosLandingView',
  message = 'বিক্রিটি পরিবর্তিত হয়েছে, আবার চেষ্টা করুন',
) {
  toasts.showWarning(message)
  if (!pageStack.popTo(home)) page.close()
}
