import { accounting } from '../../../common/api/addresses'
import { getFromBook } from './book_request'
import { type EntryListForCategoryModelData, readEntryListForCategoryModelData } from './entry_records'

export class SpecificAccountListRepository {
  /** The ledger of an account or a head: its first page, or the one that the page before names. */
  getEntryListForSpecificAcc(key: string, nextUrl = ''): Promise<EntryListForCategoryModelData> {
    return getFromBook(accounting`home/cash-accounts-entries/${key}` + nextUrl, reply =>
      reply.object('data', readEntryListForCategoryModelData),
    )
  }
}
