import { PosOrderDbRepository } from '../../data_layer/order_journey/pos_order_db_repository'
import type { PosOrderJourney } from '../../data_layer/order_journey/pos_order_journey'
import type { PosOrderProduct } from '../../data_layer/order_journey/pos_order_product'

export interface PosCartItemEditViewInterface {
  /** The cart holds the change. */
  onFinish(): void
  onNotifyChanges(cart: PosOrderJourney): void
}

/** Writes a line back into the cart. The totals are the cart screen's part. */
export class PosOrderCartItemEditPresenter {
  readonly #repository = new PosOrderDbRepository()

  constructor(private readonly view: PosCartItemEditViewInterface) {}

  notifyWithUpdatedData() {
    this.view.onNotifyChanges(this.#repository.getUpdatedInfo())
  }

  async updateSingleItem(line: PosOrderProduct): Promise<void> {
    await this.#repository.updateDbItem(line)
    this.view.onFinish()
  }

  async removeSingleItem(line: PosOrderProduct): Promise<void> {
    await this.#repository.removeDbItem(line)
    this.view.onFinish()
  }
}
