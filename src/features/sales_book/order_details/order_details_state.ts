import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import { ApiFailure, hasNoReply, isOutcomeUnknown } from '../../../common/api/api_failure'
import { ignoreIfGone, ignoreIfMade } from '../../../common/api/ignore_if_made'
import { FBAddToCart } from '../../../common/host/analytics/fb_add_to_cart'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { ignoreFailures, Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { showFailure, toasts } from '../../../common/ui/toasts/toasts'
import { Cart } from '../../counter/cart/cart'
import type { SaleCustomer } from '../../counter/cart/sale'
import { linkOrderToSale } from '../../counter/offline_sales/link_order_to_sale'
import type { OrderDetail, PaymentLink } from '../../counter/orders/order_detail'
import { OrderRepository } from '../../counter/orders/order_repository'
import { ChangedOrders } from '../changed_orders'
import { OrderEvents } from '../order_events'
import { getOrderLog, type OrderLogEntry } from './order_log'
import { ReceiptActions } from './receipt_actions'
import { cancelledStatusOf, hasDue, nextStepOf } from './status_steps'

const { showError, showSuccess } = toasts

interface Change<Answer> {
  make: () => Promise<Answer>
  /**
   * Returns true if the order contains the change. Called after a lost reply, to find out whether the
   * change was made.
   */
  isMade: (order: OrderDetail) => boolean
  /** True if the change is also visible in the order lists on the pages below. They are then reloaded. */
  isInLists?: boolean
  /** Replaces the error toast. */
  onFailure?: (error: unknown) => void
}

/** The state of the page that shows a placed order, with everything that the owner can do about it. */
export class OrderDetailsState {
  /** Null if neither the opener of the page nor the host has given a valid order id. */
  readonly order: Loaded<OrderDetail | null>
  /** The history of the order. If it can't be loaded, the page leaves it out and shows no error. */
  readonly logs: Loaded<readonly OrderLogEntry[]>
  readonly events
  readonly receipts
  readonly #repository = new OrderRepository()
  readonly #change = new OneChange()
  readonly #reading = new OneChange({ isCancellable: true })
  readonly #takingUp = new OneChange({ hidesProgress: true })
  /**
   * Reloads the order when the owner returns from a payment, an edit or a courier booking. With the old order
   * on the page, the same due could be collected twice.
   */
  readonly #changedOrders
  #orderId: string | undefined

  constructor(
    private readonly page: Handle,
    { orderId, pageName }: ScreenArguments<'PosOrderDetails'>,
  ) {
    this.#orderId = orderId
    this.events = new OrderEvents(pageName)
    this.order = new Loaded(page, () => this.#getOrderDetails())
    this.logs = new Loaded(page, () => getOrderLog(this.#orderId!), ignoreFailures)
    this.receipts = new ReceiptActions(page, this.#change, () => this.order.value.peek() ?? undefined)
    this.#changedOrders = new ChangedOrders(page, this.order.clearAndReload)
  }

  dispose() {
    this.#changedOrders.dispose()
  }

  goToNextStep = async (order: OrderDetail) => {
    const { leadsTo, booksCourier } = nextStepOf(order) ?? {}
    if (booksCourier) {
      openScreen('DeliveryInfoMainView', { orderId: order.id!, isOwnDelivery: false })
    }
    if (!leadsTo || !(await DialogHelper.ask(leadsTo.question))) return
    await this.#setStatus(order, leadsTo.status)
  }

  cancel = async (order: OrderDetail) => {
    if (!(await DialogHelper.ask(DialogEnum.orderCancelConfirm))) return
    await this.#setStatus(order, cancelledStatusOf(order))
  }

  setCustomer = async (customer: SaleCustomer | undefined) => {
    await this.#changeOrder({
      make: async () => {
        const message = await this.#repository.changeCustomer(this.#orderId!, customer?.id)
        if (message === undefined) throw new ApiFailure()
      },
      isMade: order => order.customer?.id === customer?.id,
      isInLists: true,
      onFailure: error => (isOutcomeUnknown(error) ? showFailure(error) : showError('রিকোয়েস্টটি সফল হয় নি!')),
    })
  }

  /** Resolves with true if the note was saved. `shown` is the order from when the owner began to write. */
  saveNote = async (shown: OrderDetail, note: string): Promise<boolean> => {
    // After a failed attempt, the page may have no order. Without the id, the order would lose its customer.
    const customerId = (this.order.value.peek() ?? shown).customer?.id
    const isSaved = await this.#changeOrder({
      make: () => this.#repository.changeNote(this.#orderId!, note, customerId),
      isMade: order => order.note === note,
    })
    return isSaved === true
  }

  switchPaymentLink = async ({ id }: PaymentLink, status: 'active' | 'inactive') => {
    const reply = await this.#changeOrder({
      make: () => this.#repository.switchPaymentLink(id!, status),
      isMade: order => order.payment_link?.status === status,
    })
    if (typeof reply === 'object' && reply.title) showSuccess(reply.title)
  }

  deleteOrder = async () => {
    if (!(await DialogHelper.ask(DialogEnum.orderDeleteConfirm))) return
    const remove = async () => {
      const message = await this.#repository.delete(this.#orderId!)
      if (message === undefined) throw new ApiFailure('Order Delete failed')
    }
    const isDeleted = await this.#change.run(
      () => remove().catch(ignoreIfGone(() => this.#repository.getDetails(this.#orderId!))),
      error => {
        showFailure(error)
        if (hasNoReply(error)) this.#leaveDeleted()
      },
    )
    if (!isDeleted) return
    showSuccess('অর্ডারটি ডিলিট করা হয়েছে !')
    this.#leaveDeleted()
  }

  editOrder = async () => {
    await this.#openInCart('PosOrderUpdateCartView', order => order.is_updatable === true)
    this.events.selectOrderUpdateEvent()
  }

  collectDue = async (order: OrderDetail) => {
    this.events.selectDueCollectionEvent(order)
    await this.#openInCart('PosOrderPaymentView', hasDue)
  }

  /**
   * Closes the page and reloads the order lists below. Also called if the deletion got no reply and may still
   * arrive: the lists then show whether the order exists.
   */
  #leaveDeleted() {
    this.page.close()
    ChangedOrders.notify()
  }

  /**
   * Puts the order into the cart and opens `screen`. The counter restores its own sale when the owner
   * returns to it. The order is read again first, since another phone may have changed it or collected its
   * due. If `isPossible` is then false, the page only shows the updated order. An order without prices
   * causes an error toast.
   */
  async #openInCart(
    screen: 'PosOrderUpdateCartView' | 'PosOrderPaymentView',
    isPossible: (order: OrderDetail) => boolean,
  ) {
    const order = await this.#reading.run(() => this.#repository.getDetails(this.#orderId!))
    if (!order || !this.page.isOnTop) return
    this.order.value.value = order
    if (!isPossible(order)) return
    if (await this.#takingUp.run(() => new Cart().takeUpOrder(order))) openScreen(screen)
  }

  async #getOrderDetails(): Promise<OrderDetail | null> {
    this.#orderId ??= String(await new PlatformConnection().getData('get_pos_order_id'))
    if (!/^\d+$/.test(this.#orderId)) return null
    const order = await this.#repository.getDetails(this.#orderId)
    // A sale whose reply was lost recognises its order by the values that were sent. This has to happen
    // before the owner can change the order here.
    await linkOrderToSale(order).catch(console.error)
    this.events.viewOrderDetailsEvent(order)
    void this.logs.load()
    return order
  }

  async #setStatus(order: OrderDetail, status: string) {
    await this.#changeOrder({
      make: async () => {
        const isDone = this.#repository.changeStatus(this.#orderId!, status)
        if (status === 'Processing') void new FBAddToCart('orderAccepted', 1, 0).send()
        await isDone
        this.events.orderDetailStatusChangeEvent(order.status, status)
      },
      isMade: changed => changed.status === status,
      isInLists: true,
    })
  }

  /**
   * Makes a change, then reloads the order and shows it. After a lost reply, the reloaded order tells whether
   * the change was made.
   */
  #changeOrder<Answer>({ make, isMade, isInLists, onFailure }: Change<Answer>) {
    const change = async () => {
      const answer = await make()
      await this.#readAnew(isInLists)
      return answer
    }
    const isChanged = async () => {
      await this.#readAnew(isInLists)
      const order = this.order.value.peek()
      return Boolean(order && isMade(order))
    }
    return this.#change.run(() => change().catch(ignoreIfMade(isChanged)), onFailure)
  }

  async #readAnew(isInLists = false) {
    if (isInLists) ChangedOrders.notify()
    await this.order.reloadOrClear()
    this.#changedOrders.markRead()
  }
}
