import type { Handle } from '../../../app/page_stack'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import { Loaded, silently } from '../../../common/ui/loaded'
import type { CashAccount } from '../data/account_records'
import { HomeRepository } from '../data/home_repository'
import { openFrom } from '../parts/open_from'

const screen = 'account_list_main'
const open = openFrom(screen)

/** The cash and bank accounts, each of which leads to its ledger. */
export class CashAccountListState {
  /** Where they fail, a new one can be added all the same. */
  readonly accounts: Loaded<readonly CashAccount[]>
  #isChanged = false

  constructor(page: Handle<boolean>) {
    this.accounts = loadedAccounts(page)
    page.onBack = () => page.close(this.#isChanged)
  }

  dispose = leaveName

  choose = (account: CashAccount) =>
    this.#reloadAfter(open('EntryListForSpecificAccount', { account }).result)

  addAccount = () => this.#reloadAfter(open('AccountCreateOrUpdate').result)

  async #reloadAfter(change: Promise<boolean | undefined>) {
    if (!(await change)) return
    this.#isChanged = true
    await this.accounts.load()
  }
}

/** The same accounts, of which one is picked. */
export class CashAccountPickerState {
  readonly accounts: Loaded<readonly CashAccount[]>

  constructor(private readonly page: Handle<CashAccount>) {
    this.accounts = loadedAccounts(page)
  }

  dispose = leaveName

  choose = (account: CashAccount) => this.page.close(account)

  addAccount = async () => {
    if (await open('AccountCreateOrUpdate').result) await this.accounts.load()
  }
}

function leaveName() {
  EventHandler.lastClassName = screen
}

const loadedAccounts = (page: Pick<Handle, 'isOpen'>) => new Loaded(page, loadAccounts, silently)

async function loadAccounts(): Promise<readonly CashAccount[]> {
  const { list = [] } = await new HomeRepository().getCashAccounts()
  // One event for each row: so they have always been counted.
  for (const _ of list) {
    EventHandler.dashboardEventData({
      eventName: 'view_account_list',
      source: screen,
      medium: EventHandler.lastClassName,
      'total accounts': `${list.length}`,
    })
  }
  return list
}
