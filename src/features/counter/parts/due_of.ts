import Big from 'big.js'
import { toPaisa } from '../../../common/formats/amounts'
import type { Sale } from '../cart/sale'

/** What the customer has to pay now. Of an edited order, what was paid before is no longer due. */
export function dueOf({ totalAmount = 0, isOrderUpdate, previousPaidAmount = 0 }: Sale): number {
  const paidBefore = isOrderUpdate ? previousPaidAmount : 0
  return toPaisa(new Big(totalAmount).minus(paidBefore).toNumber())
}
