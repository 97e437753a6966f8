import { type JsonFields, JsonKindError } from '../../../common/api/json_fields'
import { readNumber } from '../../../common/formats/amounts'

export type BookEntry = ReturnType<typeof readBookEntry>
export type LedgerEntry = ReturnType<typeof readLedgerEntry>
export type StoredEntry = ReturnType<typeof readStoredEntry>

/** A page of entries. `next_url` asks for the next one, and is empty or absent on the last. */
export const readBookEntryPage = (page: JsonFields) => ({
  list: page.list('list', readBookEntry),
  next_url: page.text('next_url'),
})

/** An income, an expense or a transfer, as the home and the list of all entries show it. */
const readBookEntry = (entry: JsonFields) => ({
  root_account: entry.text('root_account') ?? '',
  name_bn: entry.text('name_bn') ?? '',
  icon: entry.text('icon') ?? '',
  note: entry.text('note') ?? '',
  entry_at: entry.text('entry_at') ?? '',
  id: entry.int('id'),
  balance: required('balance', readNumber(entry.amount('balance'))),
  /** "paid"; anything else is due. */
  balance_status: entry.text('balance_status'),
})

/** A page of the ledger of one account or one head. */
export const readLedgerPage = (page: JsonFields) => ({
  list: page.list('list', readLedgerEntry),
  next_url: page.text('next_url'),
})

const readLedgerEntry = (entry: JsonFields) => ({
  id: entry.int('id'),
  credit_account_key: entry.text('credit_account_key'),
  debit_account_key: entry.text('debit_account_key'),
  amount: entry.real('amount'),
  note: entry.text('note'),
  created_at: entry.text('created_at'),
  name_bn: entry.text('name_bn'),
  icon: entry.text('icon'),
})

/** One entry in full, from which its form is filled again. */
export const readStoredEntry = (entry: JsonFields) => ({
  amount: required('amount', entry.real('amount')),
  /** "income", "expense" or "transfer". */
  source_type: entry.text('source_type') ?? '',
  /** What has been paid of the amount; the rest is due. */
  amount_cleared: entry.real('amount_cleared'),
  id: entry.int('id'),
  note: entry.text('note'),
  created_at: entry.text('created_at'),
  attachments: entry.texts('attachments') ?? [],
  debit_account_key: entry.text('debit_account_key'),
  credit_account_key: entry.text('credit_account_key'),
  debit_account_name_bn: entry.text('debit_account_name_bn'),
  credit_account_name_bn: entry.text('credit_account_name_bn'),
  editable: entry.bool('editable'),
  deletable: entry.bool('deletable'),
  customer_details: entry.object('customer_details', readCustomerDetails),
})

const readCustomerDetails = (contact: JsonFields) => ({
  /** A number or a text at the back-end. */
  id: contact.scalar('id'),
  name: contact.text('name'),
})

function required(key: string, amount: number | undefined): number {
  if (amount === undefined) throw new JsonKindError(key, 'an amount')
  return amount
}
