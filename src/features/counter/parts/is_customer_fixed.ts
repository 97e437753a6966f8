import type { Sale } from '../cart/sale'

/** Returns true if the customer has a due and can't be changed. An order that gives money back has no due. */
export function isCustomerFixed({ dueAmount = 0, isOrderUpdate, paidAmount = 0 }: Sale): boolean {
  return dueAmount > 0 && !(isOrderUpdate && paidAmount < 0)
}
