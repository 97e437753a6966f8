import type { Handle } from '../../../app/page_stack'
import { Loaded } from '../../../common/ui/loaded'
import type { CashAccount } from '../data/account_records'
import { HomeRepository } from '../data/home_repository'
import { BookScreen } from '../parts/book_screen'
import { followBook } from '../parts/book_version'

const screen = new BookScreen('account_list_main')

/** The cash and bank accounts with their balances. */
class CashAccountsState {
  readonly accounts: Loaded<readonly CashAccount[]>
  readonly dispose = screen.leave

  constructor(page: Pick<Handle, 'isOpen' | 'onUncovered'>) {
    this.accounts = new Loaded(page, loadAccounts)
    followBook(page, this.accounts.loadAnew)
  }

  addAccount = () => screen.open('AccountCreateOrUpdate', { others: this.accounts.value.peek() })
}

/** Each of them leads to its ledger. */
export class CashAccountListState extends CashAccountsState {
  choose = (account: CashAccount) => screen.open('EntryListForSpecificAccount', { account })
}

/** One of them is picked. */
export class CashAccountPickerState extends CashAccountsState {
  constructor(private readonly page: Handle<CashAccount>) {
    super(page)
  }

  choose = (account: CashAccount) => this.page.close(account)
}

async function loadAccounts(): Promise<readonly CashAccount[]> {
  const { list = [] } = await new HomeRepository().getCashAccounts()
  // One event for each row: the analytics count them so.
  for (const _ of list) screen.tell('view_account_list', { 'total accounts': `${list.length}` })
  return list
}
