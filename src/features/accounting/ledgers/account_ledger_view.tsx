import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { NoDataView } from '../../../common/ui/page_states/no_data_view'
import type { CashAccount } from '../data/account_records'
import { EditActions } from '../parts/edit_actions'
import { AccountLedgerState } from './account_ledger_state'
import { LedgerHeader, LedgerRows } from './ledger_view'

export function AccountLedger({ account }: { account: CashAccount }) {
  const state = usePageState('EntryListForSpecificAccount', page => new AccountLedgerState(page, account))
  const { entries, account: current } = state.ledger
  return (
    <Page
      title="খাতের বিস্তারিত লেনদেন"
      actions={
        <EditActions
          canDelete={state.canDelete}
          canEdit={state.canEdit}
          onDelete={state.delete}
          onEdit={state.edit}
        />
      }
    >
      <div class="ledger">
        <LedgerHeader {...account} balance={current.value?.balance} />
        <LoadedView of={entries} placeholder={<ListShimmer type="transaction" />}>
          {({ items }) =>
            items.length === 0 ? (
              <NoDataView message="এই অ্যাকাউন্টে কোন তথ্য খুঁজে পাওয়া যায়নি।" />
            ) : (
              <LedgerRows entries={entries} account={account.key} onTap={state.openDetails} />
            )
          }
        </LoadedView>
      </div>
    </Page>
  )
}
