import type { Account } from './account_list_response'

/** One stock batch, as the stock page gives it. */
export interface StockData {
  /** None for a batch that the back-end doesn't know yet. */
  id?: number
  serial?: number
  amount?: number
  /** For one unit; 0 when the field was left empty. */
  buyingPrice?: number
  supplierID?: string
  supplierName?: string
  selectedAccount?: Account
  /** "paid" from an account, or "due" to the supplier. */
  transactionType?: string
  /** What was paid at once of a purchase on credit. */
  amountCleared?: number
}
