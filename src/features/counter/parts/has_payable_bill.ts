import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import { discountTooHigh } from '../../catalogue/data/discount_data'
import type { PosOrderJourney } from '../cart/pos_order_journey'

/** False, with a message, when so many lines have gone that the order discount exceeds what is left. */
export function hasPayableBill({ totalAmount }: PosOrderJourney): boolean {
  const isPayable = (totalAmount ?? 0) >= 0
  if (!isPayable) ToastUtils.instance.showError(discountTooHigh)
  return isPayable
}
