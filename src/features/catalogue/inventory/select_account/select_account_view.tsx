import { Page } from '../../../../app/page'
import { usePageState } from '../../../../app/use_page_state'
import { AssetImage } from '../../../../assets/asset_image'
import { NetworkImage } from '../../../../common/ui/images/network_image'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { SelectAccountState } from './select_account_state'
import './select_account_view.css'

/** From which cash account a purchase is paid. */
export function SelectAccount() {
  const state = usePageState('SelectAccount', page => new SelectAccountState(page))
  return (
    <Page title="অ্যাকাউন্ট">
      <LoadedView of={state.accounts}>
        {accounts => (
          <div class="select-account">
            {accounts.map(account => (
              <button key={account.key} type="button" class="link-row" onClick={() => state.select(account)}>
                <NetworkImage
                  url={account.icon}
                  standIn="assets/images/empty_box.png"
                  width={32}
                  height={32}
                />
                <span class="select-account-name">{account.nameBn}</span>
                <AssetImage path="assets/icons/chevron_right.svg" />
              </button>
            ))}
          </div>
        )}
      </LoadedView>
    </Page>
  )
}
