import type { Handle } from '../../../app/page_stack'
import { Constants } from '../../../common/formats/constants'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import { Loaded } from '../../../common/ui/loaded'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import type { CashAccountName, PickedAccount } from '../data/account_records'
import { CashAccountRepository } from '../data/cash_account_repository'

const screen = 'account_list'

export class EntryAccountPickerState {
  readonly accounts: Loaded<readonly CashAccountName[]>

  constructor(private readonly page: Handle<PickedAccount>) {
    const leaveWith = (message: string) => () => {
      ToastUtils.instance.showPlain(message)
      page.close()
    }
    this.accounts = new Loaded(page, loadAccounts, {
      onFailure: leaveWith(Constants.genericError),
      onOffline: leaveWith('Exception: No Internet'),
    })
  }

  dispose() {
    EventHandler.lastClassName = screen
  }

  pick = ({ key, name_bn }: CashAccountName) => this.page.close([key, name_bn])
}

async function loadAccounts() {
  const accounts = await new CashAccountRepository().getNames()
  if (accounts.length > 0) {
    EventHandler.accountListEventData({
      eventName: 'view_account_list',
      source: screen,
      medium: EventHandler.lastClassName,
      'total accounts': `${accounts.length}`,
    })
  }
  return accounts
}
