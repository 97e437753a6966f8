import { accounting } from '../../../common/api/addresses'
import { withQuery } from '../../../common/api/form_and_query'
import type { ListPage } from '../../../common/ui/paged'
import type { HeadBalance } from './account_records'
import { getFromBookBn } from './book_request'
import { readHeadBalances } from './home_repository'

const pageSize = 15
/** No shop has as many heads. */
const everyHead = 1000

/** Empty texts set no bound. */
export interface Period {
  start_date: string
  end_date: string
}

interface Asked extends Period {
  root: string
}

export class HeadReportRepository {
  /** What each head came to. The back-end doesn't say which page is the last: a full one may have others behind it. */
  async getHeadBalances(asked: Asked, offset = 0): Promise<ListPage<HeadBalance>> {
    const items = await getHeads(asked, pageSize, offset)
    const next = () => this.getHeadBalances(asked, offset + pageSize)
    return { items, next: items.length < pageSize ? undefined : next }
  }

  /** What one head came to; nothing when the report leaves it out, as it does where nothing was booked. */
  async getHeadBalance({ key, root_account }: HeadBalance, period: Period): Promise<HeadBalance | undefined> {
    const heads = await getHeads({ ...period, root: root_account }, everyHead)
    return heads.find(head => head.key === key)
  }
}

async function getHeads({ start_date, end_date, root }: Asked, limit: number, offset = 0) {
  const query = { start_date, end_date, root_account: root, limit, offset }
  const { list = [] } = await getFromBookBn(withQuery(accounting`home/account-list-balance`, query), reply =>
    reply.object('data', readHeadBalances),
  )
  return list
}
