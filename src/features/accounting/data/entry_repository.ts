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

/** Empty texts set no filter. */
interface EntryFilter {
  start_date: string
  end_date: string
  source_type: '' | 'income' | 'expense'
}

type EntryKind = 'income' | 'expense' | 'transfer'

export interface PostedEntry extends Fields {
  amount: string
  /** In the format 2023-03-05 10:20:30. */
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

  /** Returns the ledger of the account or head with this key. */
  getLedger = (key: string): Promise<ListPage<LedgerEntry>> =>
    entryPage(nextQuery =>
      getFromBook(accounting`home/cash-accounts-entries/${key}` + nextQuery, reply =>
        reply.object('data', readLedgerPage),
      ),
    )

  getEntry = (id: number): Promise<StoredEntry> =>
    getFromBook(accounting`entries/${id}`, reply => reply.object('data', readStoredEntry), anyCode)

  /**
   * Books a new entry, or changes the entry with this id. Throws if an income is refused. For an expense or a
   * transfer, the caller has to check the code of the reply.
   */
  post = (kind: EntryKind, fields: Fields, id?: number): Promise<Envelope> =>
    postRequest(
      () =>
        AccountingClient.upload(id === undefined ? accounting`${kind}` : accounting`${kind}/${id}`, fields),
      reply => readEnvelope(reply.json),
      kind === 'income' ? [200] : anyCode,
    )

  /**
   * Returns the id of a new entry after the reply to its creation was lost. The entry is recognised by its
   * accounts, its amount and its date, which is exact to the second. Undefined if it was not created.
   */
  findPosted = async (posted: PostedEntry): Promise<number | undefined> => {
    const time = posted.date.replace(' ', 'T')
    const isIt = (entry: LedgerEntry) =>
      entry.created_at === time &&
      entry.amount === Number(posted.amount) &&
      entry.credit_account_key === posted.from_account_key &&
      entry.debit_account_key === posted.to_account_key
    const ledger = this.getLedger(posted.from_account_key ?? '')
    // The ledger begins with the newest entries.
    const goesOn = ({ created_at = '' }: LedgerEntry) => created_at >= time
    return (await findInPages(ledger, isIt, ({ id }) => id, goesOn))?.id
  }

  /** Deletes an entry. The caller has to check the code of the reply. */
  deleteEntry = (id: number): Promise<Envelope> =>
    bookRequest(
      () => AccountingClient.delete(accounting`entries/${id}`),
      reply => readEnvelope(reply.json),
      anyCode,
    )
}
