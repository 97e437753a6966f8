import { accounting } from '../../../common/api/addresses'
import type { JsonFields } from '../../../common/api/json_fields'
import { anyCode, getFromBook } from './book_request'

export type AccountListSaveddata = ReturnType<typeof readAccountListSaveddata>

const readAccountListSaveddata = (account: JsonFields) => ({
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
  can_create_account: account.bool('can_create_account'),
  root_account: account.text('root_account'),
  account_type: account.text('account_type'),
  parent_id: account.text('parent_id'),
  type: account.text('type'),
  id: account.int('id'),
})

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
