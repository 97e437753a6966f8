import { type JsonFields, JsonKindError } from '../../../common/api/json_fields'
import { StringExtension } from '../../../common/formats/all_extension'

export type ExpenseItemDataListModel = ReturnType<typeof readExpenseItemDataListModel>
export type EntryData = ReturnType<typeof readEntryData>
export type EntryListForCategoryList = ReturnType<typeof readEntryListForCategoryList>
export type EntryListForCategoryModelData = ReturnType<typeof readEntryListForCategoryModelData>
export type EntryListDetailsResponseData = ReturnType<typeof readEntryListDetailsResponseData>

/** A page of entries. `next_url` asks for the next one, and is empty or absent on the last. */
export const readEntryData = (page: JsonFields) => ({
  list: page.list('list', readExpenseItemDataListModel),
  next_url: page.text('next_url'),
})

/** An income, an expense or a transfer, as the home and the list of all entries show it. */
const readExpenseItemDataListModel = (entry: JsonFields) => ({
  root_account: entry.text('root_account') ?? '',
  account_type: entry.text('account_type') ?? '',
  name: entry.text('name') ?? '',
  name_bn: entry.text('name_bn') ?? '',
  key: entry.text('key') ?? '',
  icon: entry.text('icon') ?? '',
  note: entry.text('note') ?? '',
  created_at: entry.text('created_at') ?? '',
  entry_at: entry.text('entry_at') ?? '',
  id: entry.int('id'),
  balance: required('balance', StringExtension.toDouble(entry.amount('balance'))),
  /** "paid"; anything else is due. */
  balance_status: entry.text('balance_status'),
})

/** A page of the ledger of one account or one head. */
export const readEntryListForCategoryModelData = (page: JsonFields) => ({
  list: page.list('list', readEntryListForCategoryList),
  next_url: page.text('next_url'),
})

const readEntryListForCategoryList = (entry: JsonFields) => ({
  id: entry.int('id'),
  credit_account_key: entry.text('credit_account_key'),
  debit_account_key: entry.text('debit_account_key'),
  amount: entry.real('amount'),
  amount_cleared: entry.real('amount_cleared'),
  note: entry.text('note'),
  created_at: entry.text('created_at'),
  name: entry.text('name'),
  name_bn: entry.text('name_bn'),
  key: entry.text('key'),
  icon: entry.text('icon'),
})

/** One entry in full, from which its form is filled again. */
export const readEntryListDetailsResponseData = (entry: JsonFields) => ({
  amount: required('amount', entry.real('amount')),
  updated_at: entry.text('updated_at') ?? '',
  inventory_products: entry.text('inventory_products') ?? '',
  /** "income", "expense" or "transfer". */
  source_type: entry.text('source_type') ?? '',
  created_from: entry.text('created_from') ?? '',
  /** What has been paid of the amount; the rest is due. */
  amount_cleared: entry.real('amount_cleared'),
  source_id: entry.int('source_id'),
  payment_id: entry.int('payment_id'),
  customer_id: entry.text('customer_id'),
  payment_method: entry.text('payment_method'),
  deleted_at: entry.text('deleted_at'),
  emi_month: entry.int('emi_month'),
  interest: entry.real('interest'),
  id: entry.int('id'),
  note: entry.text('note'),
  bank_transaction_charge: entry.real('bank_transaction_charge'),
  created_at: entry.text('created_at'),
  attachments: entry.texts('attachments') ?? [],
  debit_account_key: entry.text('debit_account_key'),
  user_id: entry.int('user_id'),
  credit_account_key: entry.text('credit_account_key'),
  debit_account_name: entry.text('debit_account_name'),
  debit_account_name_bn: entry.text('debit_account_name_bn'),
  credit_account_name: entry.text('credit_account_name'),
  credit_account_name_bn: entry.text('credit_account_name_bn'),
  editable: entry.bool('editable'),
  deletable: entry.bool('deletable'),
  customer_details: entry.object('customer_details', readCustomerDetails),
})

const readCustomerDetails = (contact: JsonFields) => ({
  /** A number or a text at the back-end. */
  id: contact.scalar('id'),
  name: contact.text('name'),
  phone: contact.text('phone'),
  email: contact.text('email'),
  address: contact.text('address'),
  image: contact.text('image'),
  note: contact.text('note'),
  is_supplier: contact.int('is_supplier'),
})

function required(key: string, amount: number | undefined): number {
  if (amount === undefined) throw new JsonKindError(key, 'an amount')
  return amount
}
