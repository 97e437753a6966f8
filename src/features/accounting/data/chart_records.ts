import type { JsonFields } from '../../../common/api/json_fields'

export type Chart = ReturnType<typeof readChart>
export type ChartRoot = ReturnType<typeof readChartRoot>
export type AccountType = ReturnType<typeof readAccountType>
export type Head = ReturnType<typeof readHead>
export type AccountIcon = ReturnType<typeof readAccountIcon>

export const readChart = (data: JsonFields) => ({
  income: data.object('income', readChartRoot),
  expense: data.object('expense', readChartRoot),
  asset: data.object('asset', readChartRoot),
  liability: data.object('liability', readChartRoot),
  equity: data.object('equity', readChartRoot),
})

/** Reads one of the five roots of the chart, with its account types. */
export const readChartRoot = (root: JsonFields) => ({
  key: root.text('key'),
  name: root.text('name'),
  name_bn: root.text('name_bn'),
  account_types: root.list('account_types', readAccountType),
})

const readAccountType = (type: JsonFields) => ({
  key: type.text('key'),
  name: type.text('name'),
  name_bn: type.text('name_bn'),
  icon: type.text('icon'),
  root_account: type.text('root_account'),
  can_create_account: type.bool('can_create_account'),
})

/** Reads an account of the chart. The code calls all of them heads, not only those of income and expense. */
export const readHead = (head: JsonFields) => ({
  id: head.int('id'),
  key: head.text('key'),
  name: head.text('name'),
  name_bn: head.text('name_bn'),
  icon: head.text('icon'),
  root_account: head.text('root_account'),
  account_type: head.text('account_type'),
  opening_balance: head.real('opening_balance'),
  editable: head.bool('editable'),
})

/** Reads an icon for heads. A request refers to it by its name. */
export const readAccountIcon = (icon: JsonFields) => ({ name: icon.text('name'), url: icon.text('url') })
