import { readNumber } from '../../../common/formats/amounts'
import type { CashAccount } from './offers_repository'
import type { Batch } from './product_detail'

/** One batch of stock, as the owner enters it. */
export interface EnteredBatch {
  /** None for a batch that the back-end doesn't know yet. */
  id?: number
  serial?: number
  amount?: number
  /** For one unit; 0 when the field was left empty. */
  buyingPrice?: number
  supplierID?: string
  supplierName?: string
  selectedAccount?: CashAccount
  /** "paid" from an account, or "due" to the supplier. */
  transactionType?: string
  /** What was paid at once of a purchase on credit. */
  amountCleared?: number
}

/** Whether a batch at the back-end may be this one, when nobody knows its id. */
export function isSameBatch({ stock, cost }: Batch, { amount, buyingPrice = 0 }: EnteredBatch): boolean {
  return readNumber(stock) === amount && readNumber(cost) === buyingPrice
}
