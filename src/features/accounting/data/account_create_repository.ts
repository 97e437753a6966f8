import { AccountingClient } from '../../../common/api/accounting_client'
import { accounting } from '../../../common/api/addresses'
import { readEnvelope } from '../../../common/api/envelope'
import { real } from '../../../common/api/json_text'
import { anyCode, postRequest } from './book_request'

interface CashAccount {
  name: string
  name_bn: string | undefined
  opening_balance: number
}

/** Cash accounts. The code in the reply is still to be looked at. */
export class AccountCreateRepository {
  create = ({ name, name_bn, opening_balance }: CashAccount, balance_type: 'positive' | 'negative') =>
    post(() =>
      AccountingClient.upload(accounting`accounts`, {
        name,
        name_bn,
        root_account: 'asset',
        account_type: 'cash',
        opening_balance: real(opening_balance),
        balance_type,
      }),
    )

  update = (id: number, { name, name_bn, opening_balance }: CashAccount) =>
    post(() =>
      AccountingClient.put(accounting`accounts/${id}`, {
        name,
        ...(name_bn && { name_bn }),
        opening_balance: real(opening_balance),
      }),
    )
}

const post = (call: () => Promise<unknown>) => postRequest(call, reply => readEnvelope(reply.json), anyCode)
