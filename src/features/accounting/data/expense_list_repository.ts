/*
 * Lists the accounts of one account type, with the root and the type sent as query parameters.
 */
import { accounting } from '../../../common/api/addresses'
import { withQuery } from '../../../common/api/form_and_query'
import { type ExpenseListExpandedModelData, readExpenseListExpandedModelData } from './account_records'
import { anyCode, getFromBook } from './book_request'

export class ExpenseListRepository {
  /** The accounts under one type of the chart. A refusal counts as none. */
  fetchaccountChildList(rootAccount: string, accountType: string): Promise<ExpenseListExpandedModelData[]> {
    return getFromBook(
      withQuery(accounting`accounts`, { root_account: rootAccount, account_type: accountType }),
      reply => {
        const accounts = reply.list('data', readExpenseListExpandedModelData)
        // A 403 makes the left side false, and a 200 without a list makes it undefined. Both end
        // as `[]`, so the caller can't tell a refusal from a type without accounts.
        return (reply.int('code') === 200 && accounts) || []
      },
      anyCode,
    )
  }
}
