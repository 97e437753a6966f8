/*
 * Holds the accounts and the loading flag as signals, which the presenter fills through the view
 * methods. Choosing an account closes the page with it as the result.
 */
import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import type { Account } from '../../data_layer/catalogue/account_list_response'
import { SelectAccountPresenter, type SelectAccountViewInterface } from './select_account_presenter'

export class SelectAccountState implements SelectAccountViewInterface {
  readonly isLoading = signal(false)
  /**
   * Empty before loading and after a failure alike, so only isLoading tells that a request is
   * running.
   */
  readonly accounts = signal<readonly Account[]>([])
  readonly #presenter = new SelectAccountPresenter(this)

  constructor(private readonly page: Handle<Account>) {}

  load = () => void this.#presenter.getAccountsListData()

  onStartLoading() {
    this.isLoading.value = true
  }

  onStopLoading() {
    this.isLoading.value = false
  }

  onSetAccountData(accounts: Account[]) {
    this.accounts.value = accounts
  }

  select = (account: Account) => this.page.close(account)
}
