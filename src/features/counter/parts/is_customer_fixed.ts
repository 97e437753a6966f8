import type { PosOrderJourney } from '../cart/pos_order_journey'

/** Whoever owes the shop stays on the order. Nobody does when an edited order gives money back. */
export function isCustomerFixed({ dueAmount = 0, isOrderUpdate, paidAmount = 0 }: PosOrderJourney): boolean {
  return dueAmount > 0 && !(isOrderUpdate && paidAmount < 0)
}
