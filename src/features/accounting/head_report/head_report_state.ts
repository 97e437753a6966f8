import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { failureText } from '../../../common/api/api_failure'
import { Paged } from '../../../common/ui/paged'
import type { HeadBalance } from '../data/account_records'
import { HeadReportRepository } from '../data/head_report_repository'
import { tellInDialog, waitForNetwork } from '../parts/book_failures'
import { type BookFilter, BookFilters, noFilter } from '../parts/book_filter/book_filters'
import { BookScreen } from '../parts/book_screen'
import { followBook } from '../parts/book_version'

const screen = new BookScreen('screen_account_expense_report')

/** What the heads came to: this month's at first. */
export class HeadReportState {
  readonly heads: Paged<HeadBalance, BookFilter>
  readonly filters: BookFilters
  /** From the first answer on, or the first failure: then another filter may help. */
  readonly canFilter = signal(false)
  readonly dispose = screen.leave
  readonly #opening: BookFilter

  constructor(page: Handle, root: BookFilter['root'], now = new Date()) {
    this.#opening = { ...thisMonth(now), root }
    this.heads = new Paged(page, filter => new HeadReportRepository().getHeadBalances(filter), {
      keyOf: ({ key }) => key || undefined,
      filter: this.#opening,
      onFailure: error => {
        this.canFilter.value = true
        tellInDialog(failureText(error))
      },
      onOffline: () => waitForNetwork(page),
    })
    this.filters = new BookFilters(page, this.heads)
    this.heads.value.subscribe(heads => {
      if (heads) this.canFilter.value = true
    })
    followBook(page, this.load)
    screen.tell('view_category_list')
  }

  load = () => {
    void this.filters.load()
    return this.heads.choose(this.#opening)
  }

  openLedger = (category: HeadBalance) => screen.open('EntryListForCategory', { category })
}

/** The back-end takes these dates without their zeros. */
function thisMonth(now: Date): BookFilter {
  const [year, month] = [now.getFullYear(), now.getMonth() + 1]
  const lastDay = new Date(year, month, 0).getDate()
  return {
    ...noFilter,
    start_date: `${year}-${month}-1`,
    end_date: `${year}-${month}-${lastDay}`,
    startLabel: `1/${month}/${year}`,
    endLabel: `${lastDay}/${month}/${year}`,
  }
}
