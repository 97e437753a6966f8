import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import type { HeadBalance } from '../data/account_records'
import { HeadLedgerState } from './head_ledger_state'
import { LedgerHeader, LedgerRows } from './ledger_view'

export function HeadLedger({ head }: { head: HeadBalance }) {
  const state = usePageState('EntryListForCategory', page => new HeadLedgerState(page, head))
  const { entries, openDetails } = state
  return (
    <Page title="হিসাব খাতা">
      <div class="ledger">
        <LedgerHeader {...head} />
        <LoadedView of={entries} placeholder={<ListShimmer type="transaction" />}>
          {() => <LedgerRows entries={entries} onTap={openDetails} />}
        </LoadedView>
      </div>
    </Page>
  )
}
