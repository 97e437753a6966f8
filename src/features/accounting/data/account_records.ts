import type { JsonFields } from '../../../common/api/json_fields'

export type AccountDataListModel = ReturnType<typeof readAccountDataListModel>
export type AccountExpenseDataListModel = ReturnType<typeof readAccountExpenseDataListModel>
export type AccountListSaveddata = ReturnType<typeof readAccountListSaveddata>
export type ExpenseListExpandedModelData = ReturnType<typeof readExpenseListExpandedModelData>

/** What a page gives on which an account, a head or a type is picked: its key and its Bengali name. */
export type PickedAccount = [key: string | undefined, name_bn: string | undefined]

/** A cash or bank account with its balance. */
export const readAccountDataListModel = (account: JsonFields) => ({
  name: account.text('name') ?? '',
  key: account.text('key') ?? '',
  id: account.int('id'),
  name_bn: account.text('name_bn') ?? '',
  icon: account.text('icon') ?? '',
  sum_debit: account.real('sum_debit'),
  sum_credit: account.real('sum_credit'),
  balance: account.real('balance'),
  deletable: account.bool('deletable'),
  editable: account.bool('editable'),
  opening_balance: account.real('opening_balance'),
  root_account: account.text('root_account'),
  should_opening_balance_update: account.bool('should_opening_balance_update'),
})

/** A head of income or expense with what it came to in the period that was asked for. */
export const readAccountExpenseDataListModel = (head: JsonFields) => ({
  root_account: head.text('root_account') ?? '',
  account_type: head.text('account_type') ?? '',
  key: head.text('key') ?? '',
  icon: head.text('icon') ?? '',
  name: head.text('name') ?? '',
  name_bn: head.text('name_bn') ?? '',
  user_id: head.real('user_id'),
  sum_debit: head.real('sum_debit'),
  sum_credit: head.real('sum_credit'),
  balance: head.real('balance'),
  created_at: head.text('created_at') ?? '',
  entry_at: head.text('entry_at') ?? '',
  balance_type: head.text('balance_type') ?? '',
})

/** An account as it stands in the chart, under its type. */
export const readExpenseListExpandedModelData = (account: JsonFields) => ({
  ...readAccount(account),
  opening_balance: account.real('opening_balance'),
})

/** A cash or bank account to pick for an entry. */
export const readAccountListSaveddata = (account: JsonFields) => ({
  ...readAccount(account),
  can_create_account: account.bool('can_create_account'),
})

const readAccount = (account: JsonFields) => ({
  name: account.text('name'),
  name_bn: account.text('name_bn'),
  user_id: account.int('user_id'),
  key: account.text('key'),
  details: account.text('details'),
  layer: account.text('layer'),
  icon: account.text('icon'),
  editable: account.bool('editable'),
  deletable: account.bool('deletable'),
  visible: account.bool('visible'),
  root_account: account.text('root_account'),
  account_type: account.text('account_type'),
  parent_id: account.text('parent_id'),
  type: account.text('type'),
  id: account.int('id'),
})
