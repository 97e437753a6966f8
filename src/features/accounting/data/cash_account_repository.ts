import { AccountingClient } from '../../../common/api/accounting_client'
import { accounting } from '../../../common/api/addresses'
import { readEnvelope } from '../../../common/api/envelope'
import { real } from '../../../common/api/json_text'
import { type CashAccountName, readCashAccountName } from './account_records'
import { anyCode, getFromBook, postRequest } from './book_request'
import type { NewHead } from './chart_repository'

/** The root and the type of cash accounts in the chart of accounts. */
export const cashType = { root_account: 'asset', account_type: 'cash' }

type NewCashAccount = Pick<NewHead, 'name' | 'name_bn' | 'opening_balance' | 'balance_type'>

interface EditedCashAccount extends Pick<NewHead, 'name' | 'name_bn'> {
  /** Negative for a debt. */
  opening_balance: number
}

/**
 * Reads and changes the cash accounts. A refused change doesn't throw: the caller has to check the
 * code of the reply.
 */
export class CashAccountRepository {
  /** Returns the cash and bank accounts without their balances. Empty if the owner may not see them. */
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
