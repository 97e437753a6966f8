import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { discountTooHigh } from '../../data_layer/catalogue/discount_data'
import type { PosOrderJourney } from '../../data_layer/order_journey/pos_order_journey'

/** False, with a message, when so many lines have gone that the order discount exceeds what is left. */
export function hasPayableBill({ totalAmount }: PosOrderJourney): boolean {
  const isPayable = (totalAmount ?? 0) >= 0
  if (!isPayable) ToastUtils.instance.showError(discountTooHigh)
  return isPayable
}
