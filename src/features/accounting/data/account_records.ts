import type { JsonFields } from '../../../common/api/json_fields'
import { readNumber } from '../../../common/formats/amounts'

export type CashAccount = ReturnType<typeof readCashAccount>
export type CashAccountName = ReturnType<typeof readCashAccountName>
export type HeadBalance = ReturnType<typeof readHeadBalance>

/**
 * The result of a page on which an account, a head or an account type is picked: its key and
 * its Bengali name.
 */
export type PickedAccount = [key: string | undefined, name_bn: string | undefined]

/** Reads a cash or bank account with its balance. */
export const readCashAccount = (account: JsonFields) => ({
  id: account.int('id'),
  key: account.text('key') ?? '',
  name: account.text('name') ?? '',
  name_bn: account.text('name_bn') ?? '',
  icon: account.text('icon') ?? '',
  balance: readBalance(account, 'balance'),
  opening_balance: account.real('opening_balance'),
  editable: account.bool('editable'),
  deletable: account.bool('deletable'),
  should_opening_balance_update: account.bool('should_opening_balance_update'),
})

/** Reads a cash or bank account that can be picked for an entry. It has no balance. */
export const readCashAccountName = (account: JsonFields) => ({
  id: account.int('id'),
  key: account.text('key'),
  name_bn: account.text('name_bn'),
  icon: account.text('icon'),
})

/** Reads a head of income or expense with its total in the requested period. */
export const readHeadBalance = (head: JsonFields) => ({
  key: head.text('key') ?? '',
  name: head.text('name') ?? '',
  name_bn: head.text('name_bn') ?? '',
  icon: head.text('icon') ?? '',
  root_account: head.text('root_account') ?? '',
  balance: readBalance(head, 'balance'),
})

/**
 * Reads an amount that is only displayed. Undefined if it is not a number: the page then leaves this amount
 * out, and still shows the rest.
 */
export function readBalance(fields: JsonFields, key: string): number | undefined {
  return readNumber(String(fields.json[key]))
}
