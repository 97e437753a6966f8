import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { failureText } from '../../../common/api/api_failure'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import { Paged } from '../../../common/ui/paged'
import type { HeadBalance } from '../data/account_records'
import { HeadReportRepository } from '../data/head_report_repository'
import { type BookFilter, BookFilters, noFilter } from '../parts/book_filter/book_filters'
import { LedgrinCommonUtil } from '../parts/ledgrin_common_util'
import { openFrom } from '../parts/open_from'

const screen = 'screen_account_expense_report'
const open = openFrom(screen)

/** What the heads came to: this month's at first. */
export class HeadReportState {
  readonly heads: Paged<HeadBalance, BookFilter>
  readonly filters: BookFilters
  /** From the first answer on, or the first failure: then another filter may help. */
  readonly canFilter = signal(false)
  readonly #opening: BookFilter
  #isChanged = false

  constructor(page: Handle<boolean>, root: BookFilter['root'], now = new Date()) {
    this.#opening = { ...thisMonth(now), root }
    this.heads = new Paged(page, filter => new HeadReportRepository().getHeadBalances(filter), {
      keyOf: ({ key }) => key || undefined,
      filter: this.#opening,
      onFailure: error => {
        this.canFilter.value = true
        LedgrinCommonUtil.somethingWentWrongDialog(failureText(error))
      },
      onOffline: () => LedgrinCommonUtil.showWaitForInternetDialog(page),
    })
    this.filters = new BookFilters(page, this.heads)
    this.heads.value.subscribe(heads => {
      if (heads) this.canFilter.value = true
    })
    page.onBack = () => page.close(this.#isChanged)
    EventHandler.accountExpenseReportList({
      eventName: 'view_category_list',
      medium: EventHandler.lastClassName,
      source: screen,
    })
  }

  dispose() {
    EventHandler.lastClassName = screen
  }

  load = () => {
    void this.filters.load()
    return this.heads.choose(this.#opening)
  }

  openLedger = async (category: HeadBalance) => {
    if (!(await open('EntryListForCategory', { category }).result)) return
    this.#isChanged = true
    await this.load()
  }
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
