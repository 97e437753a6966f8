import { readNumber } from '../../../common/formats/amounts'
import type { CashAccount } from './form_choices_repository'
import type { Batch } from './product_detail'

/** A batch of stock as the owner entered it. */
export interface EnteredBatch {
  /** Undefined for a batch that the back-end doesn't have yet. */
  id?: number
  serial?: number
  amount?: number
  /** The price of one unit. 0 if the field was left empty. */
  buyingPrice?: number
  supplierID?: string
  supplierName?: string
  selectedAccount?: CashAccount
  /** "paid" if it was paid from an account, "due" if it was bought on credit. */
  transactionType?: string
  /** The part that was paid at once when buying on credit. */
  amountCleared?: number
}

/** Returns true if a stored batch has the amount and cost of the entered one, whose id isn't known. */
export function isSameBatch({ stock, cost }: Batch, { amount, buyingPrice = 0 }: EnteredBatch): boolean {
  return readNumber(stock) === amount && readNumber(cost) === buyingPrice
}
