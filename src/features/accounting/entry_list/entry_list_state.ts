import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { failureText } from '../../../common/api/api_failure'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import { Paged } from '../../../common/ui/paged'
import type { BookEntry } from '../data/entry_records'
import { EntryRepository } from '../data/entry_repository'
import { type BookFilter, BookFilters, noFilter } from '../parts/book_filter/book_filters'
import { LedgrinCommonUtil } from '../parts/ledgrin_common_util'
import { openFrom } from '../parts/open_from'

const screen = 'entry_list_main'
const open = openFrom(screen)

/** All entries of the book: the newest at first, then those that the filters leave. */
export class EntryListState {
  readonly entries: Paged<BookEntry, BookFilter>
  readonly filters: BookFilters
  /** From the first answer on. */
  readonly canFilter = signal(false)
  #isChanged = false

  constructor(page: Handle<boolean>) {
    this.entries = new Paged(page, askFor, {
      keyOf: ({ id }) => id,
      filter: noFilter,
      onFailure: error => LedgrinCommonUtil.somethingWentWrongDialog(failureText(error)),
      onOffline: () => LedgrinCommonUtil.showWaitForInternetDialog(page),
    })
    this.entries.value.subscribe(entries => {
      if (entries) this.canFilter.value = true
    })
    const list = { filter: this.entries.filter, choose: this.#choose }
    this.filters = new BookFilters(page, list, root => {
      this.#isChanged = true
      if (root) EventHandler.entryListEventData({ ...event('select_new_record_specific'), type: root })
    })
    page.onBack = () => page.close(this.#isChanged)
    EventHandler.entryListEventData({ ...event('view_record_list'), medium: EventHandler.lastClassName })
  }

  dispose() {
    EventHandler.lastClassName = screen
  }

  /** Anew from the first page. */
  load = () => {
    void this.filters.load()
    return this.entries.loadAnew()
  }

  /** The book has changed: the page below will load too, once this one closes. */
  refresh = () => {
    this.#isChanged = true
    return this.load()
  }

  openDetails = async ({ id }: BookEntry) => {
    if (await open('EntryListDetails', { entryId: id! }).result) await this.refresh()
  }

  #choose = (filter: BookFilter) => {
    this.entries.filter.value = filter
    return this.load()
  }
}

const event = (eventName: string) => ({ eventName, source: screen })

function askFor({ start_date, end_date, root }: BookFilter) {
  const filter = { start_date, end_date, source_type: root }
  return new EntryRepository().getEntries(filter)
}
