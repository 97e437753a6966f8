import { AccountingClient } from '../../../common/api/accounting_client'
import { accounting } from '../../../common/api/addresses'
import { type Envelope, readEnvelope } from '../../../common/api/envelope'
import type { Fields } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { type ExpenseListData, readExpenseListData } from './account_type_records'
import { anyCode, getFromBook, postRequest } from './book_request'

/** New entries have no id yet: theirs is the empty text. */
type Post<Answer> = (fields: Fields, entryId: string) => Promise<Answer>

export class IncomeEntryRepository {
  /** Refused unless the reply's code is 200. */
  postIncomeEntry: Post<Envelope> = (fields, entryId) => post('income', fields, entryId, [200])
  fetchSourceRootList = () => getRoot('income')
}

export class ExpenseEntryRepository {
  /** The reply's code is still to be looked at. */
  postExpenseEntry: Post<Envelope> = (fields, entryId) => post('expense', fields, entryId, anyCode)
  fetchSourceRootList = () => getRoot('expense')
}

export class TransferEntryRepository {
  /** The reply's code is still to be looked at. */
  postTransferEntry: Post<Envelope> = (fields, entryId) => post('transfer', fields, entryId, anyCode)
}

function post(kind: string, fields: Fields, entryId: string, codes: readonly number[]): Promise<Envelope> {
  const url = entryId === '' ? accounting`${kind}` : accounting`${kind}/${entryId}`
  return postRequest(
    () => AccountingClient.upload(url, fields),
    reply => readEnvelope(reply.json),
    codes,
  )
}

/** The types of account under which the entry's head stands. Whoever may not see them has none. */
function getRoot(root: 'income' | 'expense'): Promise<ExpenseListData> {
  return getFromBook(
    accounting`account-types?root_account=${root}`,
    reply => {
      const data = reply.int('code') === 200 ? reply.object('data', readExpenseListData) : undefined
      return data ?? readExpenseListData(new JsonFields({}))
    },
    anyCode,
  )
}
