import { useEffect } from 'preact/hooks'
import { Page } from '../../../../../app/page'
import { usePageState } from '../../../../../app/use_page_state'
import { ListShimmer } from '../../../../../common/ui/list_shimmer'
import type { AccountDataListModel } from '../../../data_layer/account_records'
import { NoDataView } from '../../../util/no_data_view'
import { EditActions } from '../edit_actions'
import { EntryListForSpecificAccountState } from './entry_list_for_specific_account_state'
import { LedgerHeader, LedgerRows } from './ledger_view'

export function EntryListForSpecificAccount({ account }: { account: AccountDataListModel }) {
  const state = usePageState<EntryListForSpecificAccountState, boolean>(
    page => new EntryListForSpecificAccountState(page, account),
  )
  useEffect(() => void state.load(), [state])
  return (
    <Page
      title="খাতের বিস্তারিত লেনদেন"
      actions={
        <EditActions
          canDelete={account.deletable}
          canEdit={state.canEdit}
          onDelete={state.delete}
          onEdit={state.edit}
        />
      }
    >
      <div class="ledger">
        <LedgerHeader {...account} />
        <Entries state={state} />
      </div>
    </Page>
  )
}

function Entries({ state: { entries, openDetails } }: { state: EntryListForSpecificAccountState }) {
  if (!entries.value.value) return <ListShimmer type="transaction" />
  if (entries.items.length === 0) {
    return <NoDataView message="এই অ্যাকাউন্টে কোন তথ্য খুঁজে পাওয়া যায়নি।" />
  }
  return <LedgerRows entries={entries} onTap={openDetails} />
}
