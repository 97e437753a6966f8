import { toasts } from '../../../common/ui/toasts/toasts'
import { discountTooHigh } from '../../catalogue/data/discount_data'
import type { Sale } from '../cart/sale'

/** Returns false and shows a message if removed lines have made the order discount higher than the bill. */
export function hasPayableBill({ totalAmount }: Sale): boolean {
  const isPayable = (totalAmount ?? 0) >= 0
  if (!isPayable) toasts.showError(discountTooHigh)
  return isPayable
}
