import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { NoDataView } from '../../../common/ui/page_states/no_data_view'
import { PagedList } from '../../../common/ui/paged_list'
import { BookFilterBar } from '../parts/book_filter/book_filter_bar'
import { BookSpeedDial } from '../parts/book_speed_dial'
import { lineOfBookEntry } from '../parts/entry_line'
import { EntryRow } from '../parts/entry_row'
import { EntryListState } from './entry_list_state'
import './entry_list_view.css'

export function EntryList() {
  const state = usePageState('EntryListMain', page => new EntryListState(page))
  return (
    <Page title="সকল লেনদেন">
      <div class="entry-list">
        <BookFilterBar filters={state.filters} />
        <Entries state={state} />
      </div>
      <BookSpeedDial event={state.dialEvent} />
    </Page>
  )
}

function Entries({ state: { entries, openDetails } }: { state: EntryListState }) {
  return (
    <LoadedView of={entries} placeholder={<ListShimmer type="transaction" />}>
      {({ items }) =>
        items.length === 0 ? (
          <NoDataView message="এই নামে কোন তথ্য খুঁজে পাওয়া যায়নি।" />
        ) : (
          <PagedList of={entries} nextWithin={100}>
            {entry => <EntryRow line={lineOfBookEntry(entry)} onTap={() => openDetails(entry)} />}
          </PagedList>
        )
      }
    </LoadedView>
  )
}
