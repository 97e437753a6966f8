import { Page } from '../../../../app/page'
import { usePageState } from '../../../../app/use_page_state'
import { AssetImage } from '../../../../assets/asset_image'
import { ColorUtils } from '../../../../common/ui/colors'
import { ListShimmer } from '../../../../common/ui/list_shimmer'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { AccountRow } from '../../parts/account_row'
import { AddAccountButton } from '../../parts/add_account_button'
import { convertNumber } from '../../parts/bengali_texts'
import { AccountListMainState, AccountListPickerState } from './account_list_main_state'

export function AccountListMain() {
  return <AccountList state={usePageState('AccountListMain', page => new AccountListMainState(page))} />
}

export function AccountListPicker() {
  return <AccountList state={usePageState('AccountListPicker', page => new AccountListPickerState(page))} />
}

function AccountList({ state }: { state: AccountListMainState | AccountListPickerState }) {
  const isWaiting = state.accounts.progress.value === 'waiting'
  return (
    <Page title="অ্যাকাউন্ট">
      <LoadedView of={state.accounts} placeholder={isWaiting && <ListShimmer type="summary" />}>
        {accounts =>
          accounts.map(account => (
            <AccountRow
              key={account.id}
              icon={account.icon}
              name={account.name_bn}
              onClick={() => state.choose(account)}
            >
              {account.balance !== undefined && convertNumber(String(account.balance))}
              <AssetImage path="assets/icons/chevron_right.svg" color={ColorUtils.grey3} />
            </AccountRow>
          ))
        }
      </LoadedView>
      <AddAccountButton text="নতুন অ্যাকাউন্ট যোগ করুন" onClick={state.addAccount} />
    </Page>
  )
}
