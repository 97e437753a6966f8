import { useEffect } from 'preact/hooks'
import { Page } from '../../../../../app/page'
import { usePageState } from '../../../../../app/use_page_state'
import { ListShimmer } from '../../../../../common/ui/list_shimmer'
import { PagedList } from '../../../../../common/ui/paged_list'
import { BookFilterBar } from '../../../util/book_filter/book_filter_bar'
import { BookSpeedDial } from '../../../util/book_speed_dial'
import { ListOfExpenses } from '../../../util/list_of_expenses'
import { NoDataView } from '../../../util/no_data_view'
import { fromExpenseItem } from '../../../util/single_transaction'
import { EntryListMainState } from './entry_list_main_state'
import './entry_list_main_view.css'

export function EntryListMain() {
  const state = usePageState<EntryListMainState, boolean>(page => new EntryListMainState(page))
  useEffect(() => void state.load(), [state])
  return (
    <Page title="সকল লেনদেন">
      <div class="entry-list-main">
        {state.canFilter.value && <BookFilterBar filters={state.filters} />}
        <Entries state={state} />
      </div>
      <BookSpeedDial onSaved={state.refresh} />
    </Page>
  )
}

function Entries({ state: { entries, openDetails } }: { state: EntryListMainState }) {
  if (!entries.value.value) return <ListShimmer type="transaction" />
  if (entries.items.length === 0) return <NoDataView message="এই নামে কোন তথ্য খুঁজে পাওয়া যায়নি।" />
  return (
    <PagedList of={entries} nextWithin={100}>
      {entry => <ListOfExpenses transaction={fromExpenseItem(entry)} onTap={() => openDetails(entry)} />}
    </PagedList>
  )
}
