import { toasts } from '../../../common/ui/toasts/toasts'
import { discountTooHigh } from '../../catalogue/data/discount_data'
import type { Sale } from '../cart/sale'

/** False, with a message, when so many lines have gone that the order discount exceeds what is left. */
export function hasPayableBill({ totalAmount }: Sale): boolean {
  const isPayable = (totalAmount ?? 0) >= 0
  if (!isPayable) toasts.showError(discountTooHigh)
  return isPayable
}
