/*
 * Fetches the accounts for a selection page and tells the view when loading starts, when it stops
 * and what came. A failed request ends the loading too, but sets no accounts.
 */
import { NetworkChecker } from '../../../../common/api/network_checker'
import { LoggerUtil } from '../../../../common/host/logger_util'
import type { Account } from '../../data_layer/catalogue/account_list_response'
import { InventoryApiRepository } from '../../data_layer/catalogue/inventory_api_repository'

export interface SelectAccountViewInterface {
  onStartLoading(): void
  onStopLoading(): void
  onSetAccountData(accounts: Account[]): void
}

export class SelectAccountPresenter {
  readonly #repository = new InventoryApiRepository()

  constructor(private readonly view: SelectAccountViewInterface) {}

  /** Without accounts the owner can only go back: he is told nothing else. */
  async getAccountsListData(): Promise<void> {
    if (!(await NetworkChecker.instance.check())) {
      LoggerUtil.instance.showPrint('No Internet')
      // Leaves before onStartLoading, so there is no loading state to end.
      return
    }
    this.view.onStartLoading()
    try {
      const accounts = await this.#repository.getAccountsData()
      // Loading stops before the accounts are set, so the view has to cope with that order.
      this.view.onStopLoading()
      this.view.onSetAccountData(accounts)
    } catch (error) {
      console.error(error)
      this.view.onStopLoading()
    }
  }
}
