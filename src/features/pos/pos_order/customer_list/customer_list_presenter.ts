import { failureText } from '../../../../common/api/api_failure'
import { Constants } from '../../../../common/formats/constants'
import { PlatformConnection } from '../../../../common/host/platform_connection'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { CustomerListData } from '../../data_layer/order_journey/customer_list_data'
import { PosOrderApiRepository } from '../../data_layer/order_journey/pos_order_api_repository'

export interface CustomerListViewInterface {
  loadCustomerList(customers: readonly CustomerListData[]): void
  /** The shop has no contacts, or they couldn't be fetched. */
  notItem(): void
}

export class CustomerListPresenter {
  readonly #repository = new PosOrderApiRepository()
  #lastRequest = 0

  constructor(private readonly view: CustomerListViewInterface) {}

  /** Without a network nothing is shown: the view finds that out itself, and offers to try again. */
  async getCustomerList(): Promise<void> {
    this.#lastRequest += 1
    const request = this.#lastRequest
    try {
      const customers = await this.#repository.getCustomerList()
      if (request === this.#lastRequest) this.view.loadCustomerList(customers)
    } catch (error) {
      if (request !== this.#lastRequest) return
      if (failureText(error) === Constants.internetError) {
        ToastUtils.instance.showWarning(Constants.internetError)
      } else {
        this.view.notItem()
      }
    }
  }

  /** The host's own screen adds a contact. */
  async navigateToNative(): Promise<void> {
    if (await new PlatformConnection().addContact()) await this.getCustomerList()
  }

  /** The page has closed: what is still to come concerns nobody. */
  dispose() {
    this.#lastRequest += 1
  }
}
