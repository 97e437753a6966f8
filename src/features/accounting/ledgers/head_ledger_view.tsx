import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { HeadLedgerState } from './head_ledger_state'
import { LedgerHeader, LedgerRows } from './ledger_view'

export function HeadLedger({ head, period }: ScreenArguments<'EntryListForCategory'>) {
  const state = usePageState('EntryListForCategory', page => new HeadLedgerState(page, head, period))
  const { entries, account } = state.ledger
  return (
    <Page title="হিসাব খাতা">
      <div class="ledger">
        <LedgerHeader {...head} balance={account.value?.balance} />
        <LoadedView of={entries} placeholder={<ListShimmer type="transaction" />}>
          {() => <LedgerRows entries={entries} onTap={state.openDetails} />}
        </LoadedView>
      </div>
    </Page>
  )
}
