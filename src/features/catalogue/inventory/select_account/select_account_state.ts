import type { Handle } from '../../../../app/page_stack'
import { Loaded } from '../../../../common/ui/loaded'
import type { Account } from '../../data/account_list_response'
import { InventoryApiRepository } from '../../data/inventory_api_repository'

export class SelectAccountState {
  readonly accounts: Loaded<readonly Account[]>

  constructor(private readonly page: Handle<Account>) {
    this.accounts = new Loaded(page, accountsOrNone)
  }

  select = (account: Account) => this.page.close(account)
}

/** Without accounts the owner can only go back: he is told nothing else. */
async function accountsOrNone(): Promise<readonly Account[]> {
  try {
    return await new InventoryApiRepository().getAccountsData()
  } catch (error) {
    console.error(error)
    return []
  }
}
