import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { NoDataView } from '../../../common/ui/page_states/no_data_view'
import { AccountRow } from '../parts/account_row'
import { EntryAccountPickerState } from './entry_account_picker_state'

/** Shows the accounts that an entry can take money from or pay money into. */
export function EntryAccountPicker() {
  const state = usePageState('AllAccountList', page => new EntryAccountPickerState(page))
  return (
    <Page title="অ্যাকাউন্ট">
      <LoadedView of={state.accounts} placeholder={<ListShimmer type="category" count={3} />}>
        {accounts => (
          <>
            {accounts.length === 0 && <NoDataView />}
            {accounts.map(account => (
              <AccountRow
                key={account.id}
                icon={account.icon}
                name={account.name_bn}
                onClick={() => state.pick(account)}
              />
            ))}
          </>
        )}
      </LoadedView>
    </Page>
  )
}
