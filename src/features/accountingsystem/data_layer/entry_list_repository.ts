import { accounting } from '../../../common/api/addresses'
import { withQuery } from '../../../common/api/request_fields'
import { getFromBookBn } from './book_request'
import { type EntryData, readEntryData } from './entry_records'
import { getTimeFilters } from './time_filter'

/** Empty texts ask for everything. */
export interface EntryFilter {
  start_date: string
  end_date: string
  source_type: '' | 'income' | 'expense'
}

export class EntryListRepository {
  getTimeFilters = getTimeFilters

  /** The first page, or the one that the page before names. */
  getEntryList({ start_date, end_date, source_type }: EntryFilter, nextUrl = ''): Promise<EntryData> {
    const url = accounting`home/income-expense-entries` + nextUrl
    return getFromBookBn(withQuery(url, { start_date, end_date, source_type }), reply =>
      reply.object('data', readEntryData),
    )
  }
}
