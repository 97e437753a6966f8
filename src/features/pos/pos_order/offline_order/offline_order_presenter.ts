import { ApiFailure, failureText } from '../../../../common/api/api_failure'
import { Constants } from '../../../../common/formats/constants'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { alone } from '../../../../platform/locks'
import { OfflineOrderDbRepository } from '../../data_layer/order_journey/offline_order_db_repository'
import { OrderPlaceApiData } from '../../data_layer/order_journey/order_place_api_data'
import { PosOrderApiRepository } from '../../data_layer/order_journey/pos_order_api_repository'
import type { PosOrderJourney } from '../../data_layer/order_journey/pos_order_journey'

export interface OfflineVI {
  /** How many sales have been sent so far. */
  updateDialogValue(count: number): void
  /** None of the sales that were offered waits any longer. */
  onAllSent(): void
  showOfflineDialog(count: number): void
}

/** Sales that the back-end has, though the phone may have failed to take them out of the queue. */
const placed = new Set<number>()

/** Sends the sales that were made without a network. A run belongs to no page: it goes on when the view has gone. */
export class OfflineOrderPresenter {
  readonly #queue = new OfflineOrderDbRepository()
  readonly #repository = new PosOrderApiRepository()

  constructor(private readonly view: OfflineVI) {}

  async offlineDatabaseInitialization(): Promise<void> {
    const count = await this.#queue.getOfflineOrderCount()
    if (count > 0) this.view.showOfflineDialog(count)
  }

  /**
   * Sends one sale after the other, newest first, until one fails: that one and all older ones stay. A run that is
   * under way, in whatever window, is waited for, so that no sale goes out twice.
   */
  async placePosOrder(): Promise<void> {
    try {
      await alone('offline_sales', () => this.#sendAll())
      this.view.onAllSent()
    } catch (error) {
      ToastUtils.instance.showWarning(failureText(error))
    }
  }

  /** What is queued meanwhile waits for the next run. A sale that can't be read keeps no other one back. */
  async #sendAll() {
    let sent = 0
    let unreadable = 0
    let waiting = await this.#queue.getLastOfflineItem()
    while (waiting) {
      const { key, sale } = waiting
      if (sale) {
        await this.#send(key, sale)
        sent += 1
        this.view.updateDialogValue(sent)
      } else unreadable += 1
      waiting = await this.#queue.getLastOfflineItem(key)
    }
    if (unreadable > 0) throw new ApiFailure(Constants.genericError)
  }

  async #send(key: number, sale: PosOrderJourney) {
    if (!placed.has(key)) {
      await this.#repository.postOrderPlace(orderOf(sale))
      placed.add(key)
    }
    await this.#queue.removeOfflineData(key)
  }
}

/** What the customer still owed when the sale was made is owed to this day; change was given back at once. */
function orderOf(sale: PosOrderJourney): FormData {
  const { totalAmount = 0, paidAmount = totalAmount, paymentMethod } = sale
  const paid = Math.min(paidAmount, totalAmount)
  return OrderPlaceApiData.prepareOrderPlacePostData(paid, paymentMethod, sale).form
}
