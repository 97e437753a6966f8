import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import { discountTooHigh } from '../../catalogue/data/discount_data'
import type { Sale } from '../cart/sale'

/** False, with a message, when so many lines have gone that the order discount exceeds what is left. */
export function hasPayableBill({ totalAmount }: Sale): boolean {
  const isPayable = (totalAmount ?? 0) >= 0
  if (!isPayable) ToastUtils.instance.showError(discountTooHigh)
  return isPayable
}
