import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { bookAmount } from '../../../common/formats/amounts'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { AccountRow } from '../parts/account_row'
import { AddAccountButton } from '../parts/add_account_button'
import { CashAccountListState, CashAccountPickerState } from './cash_account_list_state'

export function CashAccountList() {
  return <AccountList state={usePageState('AccountListMain', page => new CashAccountListState(page))} />
}

export function CashAccountPicker() {
  return <AccountList state={usePageState('AccountListPicker', page => new CashAccountPickerState(page))} />
}

function AccountList({ state }: { state: CashAccountListState | CashAccountPickerState }) {
  return (
    <Page title="অ্যাকাউন্ট">
      <LoadedView of={state.accounts} placeholder={<ListShimmer type="summary" />}>
        {accounts =>
          accounts.map(account => (
            <AccountRow
              key={account.id}
              icon={account.icon}
              name={account.name_bn}
              onClick={() => state.choose(account)}
            >
              {bookAmount(account.balance)}
              <AssetImage path="assets/icons/chevron_right.svg" />
            </AccountRow>
          ))
        }
      </LoadedView>
      <AddAccountButton text="নতুন অ্যাকাউন্ট যোগ করুন" onClick={state.addAccount} />
    </Page>
  )
}
