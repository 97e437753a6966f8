import { accounting } from '../../../common/api/addresses'
import { withQuery } from '../../../common/api/form_and_query'
import type { ListPage } from '../../../common/ui/paged'
import type { HeadBalance } from './account_records'
import { getFromBookBn } from './book_request'
import { findInPages } from './find_in_pages'
import { readHeadBalances } from './home_repository'

const pageSize = 15

/** An empty date leaves that side of the period open. */
export interface Period {
  start_date: string
  end_date: string
}

interface HeadBalanceQuery extends Period {
  root: string
}

export class HeadReportRepository {
  /**
   * Returns the total of each head. The back-end doesn't mark the last page, so another page is requested
   * after each full one.
   */
  async getHeadBalances(
    { start_date, end_date, root }: HeadBalanceQuery,
    offset = 0,
  ): Promise<ListPage<HeadBalance>> {
    const query = { start_date, end_date, root_account: root, limit: pageSize, offset }
    const { list: items = [] } = await getFromBookBn(
      withQuery(accounting`home/account-list-balance`, query),
      reply => reply.object('data', readHeadBalances),
    )
    const next = () => this.getHeadBalances({ start_date, end_date, root }, offset + pageSize)
    return { items, next: items.length < pageSize ? undefined : next }
  }

  /**
   * Returns the total of one head. Undefined if the report leaves the head out, because nothing was
   * booked under it.
   */
  getHeadBalance({ key, root_account }: HeadBalance, period: Period): Promise<HeadBalance | undefined> {
    const heads = this.getHeadBalances({ ...period, root: root_account })
    return findInPages(
      heads,
      head => head.key === key,
      head => head.key,
    )
  }
}
