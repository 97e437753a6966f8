/*
 * Fetches income and expense entries page by page, narrowed by period and source, and hands out
 * the time filters.
 */
import { accounting } from '../../../common/api/addresses'
import { ApiFailure } from '../../../common/api/api_failure'
import { withQuery } from '../../../common/api/form_and_query'
import { Constants } from '../../../common/formats/constants'
import { getFromBookBn } from './book_request'
import { type EntryData, readEntryData } from './entry_records'
import { getTimeFilters } from './time_filter'

/** Empty texts ask for everything. */
interface EntryFilter {
  start_date: string
  end_date: string
  source_type: '' | 'income' | 'expense'
}

export class EntryListRepository {
  getTimeFilters = getTimeFilters

  /** The first page, or the one that the page before names. */
  async getEntryList({ start_date, end_date, source_type }: EntryFilter, nextUrl = ''): Promise<EntryData> {
    // `nextUrl` is joined on as it is, so it has to be a query alone: `?page=2` gives
    // `home/income-expense-entries?page=2`, and the filters are added after that.
    const url = accounting`home/income-expense-entries` + nextUrl
    // The wrapping object is never undefined, so a missing `data` gets as far as the check below,
    // which throws.
    const { data } = await getFromBookBn(withQuery(url, { start_date, end_date, source_type }), reply => ({
      data: reply.object('data', readEntryData),
    }))
    if (!data) throw new ApiFailure(Constants.genericError)
    return data
  }
}
