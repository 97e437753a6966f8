import { type JsonFields, JsonKindError } from '../../../common/api/json_fields'
import { readNumber } from '../../../common/formats/amounts'

export type BookEntry = ReturnType<typeof readBookEntry>
export type LedgerEntry = ReturnType<typeof readLedgerEntry>
export type StoredEntry = ReturnType<typeof readStoredEntry>

/**
 * Reads a page of entries. `next_url` is the address of the next page, empty or undefined on the last page.
 */
export const readBookEntryPage = (page: JsonFields) => ({
  list: page.list('list', readBookEntry),
  next_url: page.text('next_url'),
})

/** Reads an income, an expense or a transfer, as shown on the home page and in the list of all entries. */
const readBookEntry = (entry: JsonFields) => ({
  root_account: entry.text('root_account') ?? '',
  name_bn: entry.text('name_bn') ?? '',
  icon: entry.text('icon') ?? '',
  note: entry.text('note') ?? '',
  entry_at: entry.text('entry_at') ?? '',
  id: entry.int('id'),
  balance: required('balance', readNumber(entry.amount('balance'))),
  /** "paid"; any other value means that something is due. */
  balance_status: entry.text('balance_status'),
})

/** Reads a page of the ledger of an account or a head. */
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

/** Reads an entry with all fields that its form needs. */
export const readStoredEntry = (entry: JsonFields) => ({
  amount: required('amount', entry.real('amount')),
  /** "income", "expense" or "transfer". */
  source_type: entry.text('source_type') ?? '',
  /** The paid part of the amount. The rest is due. */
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
  /** The back-end sends a number or a text. */
  id: contact.scalar('id'),
  name: contact.text('name'),
})

function required(key: string, amount: number | undefined): number {
  if (amount === undefined) throw new JsonKindError(key, 'an amount')
  return amount
}
