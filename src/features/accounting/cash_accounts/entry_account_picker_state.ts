import type { Handle } from '../../../app/page_stack'
import { knownFailures } from '../../../common/api/known_failures'
import { Loaded } from '../../../common/ui/loaded'
import { toasts } from '../../../common/ui/toasts/toasts'
import type { CashAccountName, PickedAccount } from '../data/account_records'
import { CashAccountRepository } from '../data/cash_account_repository'
import { BookScreen } from '../parts/book_screen'

const screen = new BookScreen('account_list')

export class EntryAccountPickerState {
  readonly accounts: Loaded<readonly CashAccountName[]>
  readonly dispose = screen.leave

  constructor(private readonly page: Handle<PickedAccount>) {
    const leaveWith = (message: string) => () => {
      toasts.showPlain(message)
      page.close()
    }
    this.accounts = new Loaded(page, loadAccounts, {
      onFailure: leaveWith(knownFailures.generic),
      onOffline: leaveWith('Exception: No Internet'),
    })
  }

  pick = ({ key, name_bn }: CashAccountName) => this.page.close([key, name_bn])
}

async function loadAccounts() {
  const accounts = await new CashAccountRepository().getNames()
  if (accounts.length > 0) screen.logEvent('view_account_list', { 'total accounts': `${accounts.length}` })
  return accounts
}
