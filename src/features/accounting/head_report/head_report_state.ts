import type { Handle } from '../../../app/page_stack'
import { dateTimeOf } from '../../../common/formats/dates'
import { Paged } from '../../../common/ui/paged'
import type { HeadBalance } from '../data/account_records'
import { HeadReportRepository } from '../data/head_report_repository'
import { type BookFilter, BookFilters, noFilter } from '../parts/book_filter/book_filters'
import { BookScreen } from '../parts/book_screen'
import { reloadOnBookChange } from '../parts/book_version'
import { errorsInDialog } from '../parts/show_error_dialog'

const screen = new BookScreen('screen_account_expense_report')

/** The state of the report with the total of each head. It starts with the current month. */
export class HeadReportState {
  readonly heads: Paged<HeadBalance, BookFilter>
  readonly filters: BookFilters
  readonly dispose = screen.leave

  constructor(page: Handle, root: BookFilter['root'], now = new Date()) {
    this.heads = new Paged(page, filter => new HeadReportRepository().getHeadBalances(filter), {
      ...errorsInDialog,
      keyOf: ({ key }) => key || undefined,
      filter: { ...thisMonth(now), root },
    })
    this.filters = new BookFilters(page, this.heads)
    reloadOnBookChange(page, this.heads.clearAndReload)
    screen.logEvent('view_category_list')
  }

  openLedger = (head: HeadBalance) =>
    screen.open('EntryListForCategory', { head, period: this.heads.value.peek()!.filter })
}

/** Returns the filter for the current month. The back-end accepts its dates without leading zeros. */
function thisMonth(now: Date): BookFilter {
  const { year, month } = dateTimeOf(now)
  const lastDay = new Date(year, month, 0).getDate()
  return {
    ...noFilter,
    start_date: `${year}-${month}-1`,
    end_date: `${year}-${month}-${lastDay}`,
    startLabel: `1/${month}/${year}`,
    endLabel: `${lastDay}/${month}/${year}`,
  }
}
