import type { Handle } from '../../../app/page_stack'
import { Paged } from '../../../common/ui/paged'
import type { BookEntry } from '../data/entry_records'
import { EntryRepository } from '../data/entry_repository'
import { type BookFilter, BookFilters, noFilter } from '../parts/book_filter/book_filters'
import { BookScreen, logBookEvent } from '../parts/book_screen'
import { reloadOnBookChange } from '../parts/book_version'
import { HomeEvent } from '../parts/home_event'
import { errorsInDialog } from '../parts/show_error_dialog'

const screen = new BookScreen('entry_list_main')

/** The state of the list of all entries. It starts without filters. */
export class EntryListState {
  readonly entries: Paged<BookEntry, BookFilter>
  readonly filters: BookFilters
  /** The floating button sends the same events here as on the home page. */
  readonly dialEvent = new HomeEvent()
  readonly dispose = screen.leave

  constructor(page: Handle) {
    this.entries = new Paged(page, askFor, { ...errorsInDialog, keyOf: ({ id }) => id, filter: noFilter })
    this.filters = new BookFilters(page, this.entries, tellOfRoot)
    reloadOnBookChange(page, this.entries.clearAndReload)
    screen.logEvent('view_record_list')
  }

  openDetails = ({ id }: BookEntry) => screen.open('EntryListDetails', { entryId: id! })
}

function tellOfRoot(root: BookFilter['root']) {
  if (root) logBookEvent({ eventName: 'select_new_record_specific', source: screen.name, type: root })
}

const askFor = ({ start_date, end_date, root }: BookFilter) =>
  new EntryRepository().getEntries({ start_date, end_date, source_type: root })
