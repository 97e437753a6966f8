import type { Handle } from '../../../app/page_stack'
import { Loaded } from '../../../common/ui/loaded'
import type { CashAccount } from '../data/account_records'
import { HomeRepository } from '../data/home_repository'
import { BookScreen } from '../parts/book_screen'
import { reloadOnBookChange } from '../parts/book_version'

const screen = new BookScreen('account_list_main')

/** What the list and the picker of cash accounts have in common. */
class CashAccountsState {
  readonly accounts: Loaded<readonly CashAccount[]>
  readonly dispose = screen.leave

  constructor(page: Pick<Handle, 'isOpen' | 'onUncovered'>) {
    this.accounts = new Loaded(page, loadAccounts)
    reloadOnBookChange(page, this.accounts.clearAndReload)
  }

  addAccount = () => screen.open('AccountCreateOrUpdate', { others: this.accounts.value.peek() })
}

/** The state of the list in which a tap opens the ledger of an account. */
export class CashAccountListState extends CashAccountsState {
  choose = (account: CashAccount) => screen.open('EntryListForSpecificAccount', { account })
}

/** The state of the list in which a tap picks an account. */
export class CashAccountPickerState extends CashAccountsState {
  constructor(private readonly page: Handle<CashAccount>) {
    super(page)
  }

  choose = (account: CashAccount) => this.page.close(account)
}

async function loadAccounts(): Promise<readonly CashAccount[]> {
  const { list = [] } = await new HomeRepository().getCashAccounts()
  // The analytics expect one event for each row.
  for (const _ of list) screen.logEvent('view_account_list', { 'total accounts': `${list.length}` })
  return list
}
