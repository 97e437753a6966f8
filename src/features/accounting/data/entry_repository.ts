import { AccountingClient } from '../../../common/api/accounting_client'
import { accounting } from '../../../common/api/addresses'
import { ApiFailure } from '../../../common/api/api_failure'
import { type Envelope, readEnvelope } from '../../../common/api/envelope'
import { type Fields, withQuery } from '../../../common/api/form_and_query'
import { knownFailures } from '../../../common/api/known_failures'
import type { ListPage } from '../../../common/ui/paged'
import { anyCode, bookRequest, getFromBook, getFromBookBn, postRequest } from './book_request'
import { entryPage } from './entry_pages'
import {
  type BookEntry,
  type LedgerEntry,
  readBookEntryPage,
  readLedgerPage,
  readStoredEntry,
  type StoredEntry,
} from './entry_records'
import { findInPages } from './find_in_pages'

/** Empty texts ask for everything. */
interface EntryFilter {
  start_date: string
  end_date: string
  source_type: '' | 'income' | 'expense'
}

type EntryKind = 'income' | 'expense' | 'transfer'

export interface PostedEntry extends Fields {
  amount: string
  /** 2023-03-05 10:20:30 */
  date: string
  from_account_key: string | undefined
  to_account_key: string | undefined
}

export class EntryRepository {
  getEntries = ({ start_date, end_date, source_type }: EntryFilter): Promise<ListPage<BookEntry>> =>
    entryPage(async nextQuery => {
      const url = accounting`home/income-expense-entries` + nextQuery
      const filtered = withQuery(url, { start_date, end_date, source_type })
      const { data } = await getFromBookBn(filtered, reply => ({
        data: reply.object('data', readBookEntryPage),
      }))
      if (!data) throw new ApiFailure(knownFailures.generic)
      return data
    })

  /** What went in and out of an account, or under a head. */
  getLedger = (key: string): Promise<ListPage<LedgerEntry>> =>
    entryPage(nextQuery =>
      getFromBook(accounting`home/cash-accounts-entries/${key}` + nextQuery, reply =>
        reply.object('data', readLedgerPage),
      ),
    )

  getEntry = (id: number): Promise<StoredEntry> =>
    getFromBook(accounting`entries/${id}`, reply => reply.object('data', readStoredEntry), anyCode)

  /**
   * Books a new entry, or changes the one with this id. An income is refused by any code but 200; of the other two the
   * code is still to be looked at.
   */
  post = (kind: EntryKind, fields: Fields, id?: number): Promise<Envelope> =>
    postRequest(
      () =>
        AccountingClient.upload(id === undefined ? accounting`${kind}` : accounting`${kind}/${id}`, fields),
      reply => readEnvelope(reply.json),
      kind === 'income' ? [200] : anyCode,
    )

  /** The id of a new entry whose answer got lost, if it has arrived: the second of its date marks it. */
  findPosted = async (posted: PostedEntry): Promise<number | undefined> => {
    const time = posted.date.replace(' ', 'T')
    const isIt = (entry: LedgerEntry) =>
      entry.created_at === time &&
      entry.amount === Number(posted.amount) &&
      entry.credit_account_key === posted.from_account_key &&
      entry.debit_account_key === posted.to_account_key
    const ledger = this.getLedger(posted.from_account_key ?? '')
    // The newest come first.
    const goesOn = ({ created_at = '' }: LedgerEntry) => created_at >= time
    return (await findInPages(ledger, isIt, ({ id }) => id, goesOn))?.id
  }

  /** The code in the reply is still to be looked at. */
  deleteEntry = (id: number): Promise<Envelope> =>
    bookRequest(
      () => AccountingClient.delete(accounting`entries/${id}`),
      reply => readEnvelope(reply.json),
      anyCode,
    )
}
