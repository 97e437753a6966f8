import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { FilteredList } from '../parts/book_filter/filtered_list'
import { BookSpeedDial } from '../parts/book_speed_dial'
import { lineOfBookEntry } from '../parts/entry_line'
import { EntryRow } from '../parts/entry_row'
import { EntryListState } from './entry_list_state'
import './entry_list_view.css'

export function EntryList() {
  const { entries, filters, openDetails, dialEvent } = usePageState(
    'EntryListMain',
    page => new EntryListState(page),
  )
  return (
    <Page title="সকল লেনদেন">
      <FilteredList
        of={entries}
        filters={filters}
        type="transaction"
        nothingFound="এই নামে কোন তথ্য খুঁজে পাওয়া যায়নি।"
        nextWithin={100}
        class="entry-list"
      >
        {entry => <EntryRow line={lineOfBookEntry(entry)} onTap={() => openDetails(entry)} />}
      </FilteredList>
      <BookSpeedDial event={dialEvent} />
    </Page>
  )
}
