import type { JsonFields } from '../../../common/api/json_fields'

export type ExpenseListData = ReturnType<typeof readExpenseListData>
export type AccountTypes = ReturnType<typeof readAccountTypes>

/** One of the five roots of the chart, with the types of account under it. */
export const readExpenseListData = (root: JsonFields) => ({
  key: root.text('key'),
  name: root.text('name'),
  name_bn: root.text('name_bn'),
  account_types: root.list('account_types', readAccountTypes),
  type: root.text('type'),
})

const readAccountTypes = (type: JsonFields) => ({
  key: type.text('key'),
  name: type.text('name'),
  name_bn: type.text('name_bn'),
  root_account: type.text('root_account'),
  root_account_bn: type.text('root_account_bn'),
  can_create_account: type.bool('can_create_account'),
  icon: type.text('icon'),
})
