import { openScreen } from '../../../app/open_screen'
import { type Handle, pageStack } from '../../../app/page_stack'
import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { SafeRepeat } from '../../../common/ui/safe_repeat'
import { OrderRepository } from '../../counter/orders/order_repository'
import { DeliveryRepository } from '../data/delivery_repository'
import type { OrderInformation } from '../data/order_information'

/** The booking of the courier for an order. The page that shows it and the form that corrects it share it. */
export class CourierBooking {
  /** Null if the back-end has no delivery data for the order. */
  readonly information: Loaded<OrderInformation | null>
  readonly #repository = new DeliveryRepository()
  readonly #change = new OneChange()
  readonly #orders = new OrderRepository()
  readonly #booking = new SafeRepeat(
    async (information: OrderInformation, isThere?: true) => {
      if (!isThere) await this.#repository.bookCourier(this.orderId, information)
    },
    async () => {
      const order = await this.#orders.getDetails(String(this.orderId))
      return order.delivery_request_id ? true : undefined
    },
  )
  /** Keeps the order from being marked as shipped twice, which the back-end would refuse. */
  readonly #shipping = new SafeRepeat(
    async (status: string, isThere?: true) => {
      if (!isThere) await this.#orders.changeStatus(String(this.orderId), status)
    },
    async status => (await this.#orders.getDetails(String(this.orderId))).status === status || undefined,
  )
  #isBooked = false

  constructor(
    page: Handle,
    private readonly orderId: number,
    /** True if the order is also to be marked as shipped. */
    private readonly isOwnDelivery: boolean,
  ) {
    const ask = async () => (await this.#repository.getOrderInformation(orderId)) ?? null
    this.information = new Loaded(page, ask)
  }

  correct<Side extends keyof OrderInformation>(side: Side, changed: Partial<OrderInformation[Side]>) {
    const { value } = this.information
    const information = value.peek()
    if (information) value.value = { ...information, [side]: { ...information[side], ...changed } }
  }

  openEdit = () => {
    if (this.information.value.peek()) openScreen('DeliveryInfoEditMainView', { booking: this })
  }

  /** Books the courier after asking the owner, then returns to the order. */
  confirm = async () => {
    const information = this.information.value.peek()
    if (!information) return
    if (!(await DialogHelper.ask(DialogEnum.orderDeliverConfirm))) return
    const isBooked = await this.#change.run(() => this.#book(information))
    // Reloads the order even after a failure, since the courier may be booked and only the reply lost.
    eventBus.fire(new OrderListResetEvent())
    if (isBooked) pageStack.popTo('PosOrderDetails')
  }

  /** Books the courier, then marks the order as shipped. If only that fails, a retry doesn't book again. */
  async #book(information: OrderInformation) {
    if (!this.#isBooked) await this.#booking.make(information)
    this.#isBooked = true
    if (this.isOwnDelivery) await this.#shipping.make('Shipped')
  }
}
