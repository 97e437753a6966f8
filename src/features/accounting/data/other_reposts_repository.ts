import { accounting } from '../../../common/api/addresses'
import { withQuery } from '../../../common/api/form_and_query'
import type { ListPage } from '../../../common/ui/paged'
import type { AccountExpenseDataListModel } from './account_records'
import { readAccountExpenseListItemsData } from './accounting_home_landing_repo'
import { getFromBookBn } from './book_request'

const pageSize = 15

interface Asked {
  start_date: string
  end_date: string
  root: string
}

export class OtherRepostsRepository {
  /** What each head came to. The back-end doesn't say which page is the last: a full one may have others behind it. */
  async getAccountExpensesForParam(
    { start_date, end_date, root }: Asked,
    offset = 0,
  ): Promise<ListPage<AccountExpenseDataListModel>> {
    const query = { start_date, end_date, root_account: root, limit: pageSize, offset }
    const { list: items = [] } = await getFromBookBn(
      withQuery(accounting`home/account-list-balance`, query),
      reply => reply.object('data', readAccountExpenseListItemsData),
    )
    const next = () => this.getAccountExpensesForParam({ start_date, end_date, root }, offset + pageSize)
    return { items, next: items.length < pageSize ? undefined : next }
  }
}
