import { accounting } from '../../../common/api/addresses'
import { type AccountListSaveddata, readAccountListSaveddata } from './account_records'
import { anyCode, getFromBook } from './book_request'

export class AccountListRepository {
  /** The cash and bank accounts without their balances. Whoever may not see them has none. */
  fetchAccountTypeList(): Promise<AccountListSaveddata[]> {
    return getFromBook(
      accounting`cash-accounts`,
      reply => (reply.int('code') === 200 ? reply.list('data', readAccountListSaveddata) : []),
      anyCode,
    )
  }
}
