import type { Sale } from '../cart/sale'

/** Whoever owes the shop stays on the order. Nobody does when an edited order gives money back. */
export function isCustomerFixed({ dueAmount = 0, isOrderUpdate, paidAmount = 0 }: Sale): boolean {
  return dueAmount > 0 && !(isOrderUpdate && paidAmount < 0)
}
