import { AccountingClient } from '../../../common/api/accounting_client'
import { accounting } from '../../../common/api/addresses'
import { readEnvelope } from '../../../common/api/envelope'
import { real } from '../../../common/api/json_text'
import { type CashAccountName, readCashAccountName } from './account_records'
import { anyCode, getFromBook, postRequest } from './book_request'
import type { NewHead } from './chart_repository'

/** Where a new cash account stands in the chart. */
export const cashType = { root_account: 'asset', account_type: 'cash' }

type NewCashAccount = Pick<NewHead, 'name' | 'name_bn' | 'opening_balance' | 'balance_type'>

interface EditedCashAccount extends Pick<NewHead, 'name' | 'name_bn'> {
  /** Below zero for a debt. */
  opening_balance: number
}

/** The code in the reply of a change is still to be looked at. */
export class CashAccountRepository {
  /** The cash and bank accounts without their balances. Whoever may not see them has none. */
  getNames = (): Promise<CashAccountName[]> =>
    getFromBook(
      accounting`cash-accounts`,
      reply => (reply.int('code') === 200 ? reply.list('data', readCashAccountName) : []),
      anyCode,
    )

  create = ({ name, name_bn, opening_balance, balance_type }: NewCashAccount) =>
    post(() =>
      AccountingClient.upload(accounting`accounts`, {
        name,
        name_bn,
        ...cashType,
        opening_balance: real(opening_balance),
        balance_type,
      }),
    )

  update = (id: number, { name, name_bn, opening_balance }: EditedCashAccount) =>
    post(() =>
      AccountingClient.put(accounting`accounts/${id}`, {
        name,
        name_bn,
        opening_balance: real(opening_balance),
      }),
    )
}

const post = (call: () => Promise<unknown>) => postRequest(call, reply => readEnvelope(reply.json), anyCode)
