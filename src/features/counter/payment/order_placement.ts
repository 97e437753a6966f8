import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { ApiFailure, isOffline } from '../../../common/api/api_failure'
import { EventBusUtils } from '../../../common/events/event_bus_utils'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { StringExtension } from '../../../common/formats/all_extension'
import { Constants } from '../../../common/formats/constants'
import { Owner } from '../../../common/host/owner'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { BasicProgressDialog } from '../../../common/ui/dialogs/basic_progress_dialog'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import type { CodeGateway } from '../../payments/payment_codes/code_gateway'
import { openPaymentCode } from '../../payments/payment_codes/open_payment_code'
import type { Cart } from '../cart/cart'
import { isOrderChanged, rememberLoadedOrder } from '../cart/loaded_order'
import { OfflineOrderDbRepository } from '../cart/offline_order_db_repository'
import type { Sale } from '../cart/sale'
import { OrderPlaceApiData } from '../orders/order_place_api_data'
import { OrderRepository } from '../orders/order_repository'
import { leaveChangedSale } from '../parts/changed_sale'
import { navigateToNewSale, navigateToOrderDetails } from '../success/leave_sale'
import { orderSubmitEvent, posPaymentEvents } from './payment_events'
import { recognizeLines } from './recognize_lines'

/**
 * As the back-end names them: cash, also in part or on the due book; a link that the host sends; an instalment sale
 * that the host runs; a bank's code for this order; the code of the shop's own wallet.
 */
type PaymentMethod = 'cod' | 'payment_link' | 'emi' | 'qr_payment' | 'qr_code'

export interface Payment {
  amount: number
  method: PaymentMethod
  /** Whose code the customer pays by. */
  gateway?: CodeGateway
}

/** The customer has paid these by now, so that the order itself may follow later. */
const paidAtOnce: readonly PaymentMethod[] = ['cod', 'qr_code']

/** The order of each cart as the back-end last took it. */
const placedOrders = new WeakMap<Sale, string>()

/** Placed orders whose last payment got no good answer: it may have arrived all the same. */
const unansweredOrders = new WeakSet<Sale>()

class PaidMeanwhile extends Error {}

/**
 * The road from a chosen payment to a placed order, and on to what follows it. One order is sent at a time: until its
 * answer has come, further taps and the back key do nothing.
 */
export class OrderPlacement {
  readonly #repository = new OrderRepository()
  readonly #host = new PlatformConnection()
  #isSending = false
  #lastPayment: Payment | undefined

  constructor(
    /** The payment page. */
    private readonly page: Handle,
    /** Holds the sale that it shows. */
    private readonly cart: Cart,
  ) {}

  async placePosOrder(payment: Payment): Promise<void> {
    if (this.#isSending) return
    this.#lastPayment = payment
    const owner = Owner.current
    // One for each payment: the host may never answer an earlier one.
    const progressDialog = new BasicProgressDialog(() => this.#isSending)
    void progressDialog.onStartShowing()
    try {
      const cart = this.cart.sale
      const waitingSaleKey = await this.#send(cart, payment)
      await this.#goOn(cart, payment, waitingSaleKey)
    } catch (error) {
      if (error instanceof PaidMeanwhile) leaveChangedSale(this.page, 'PosOrderDetails')
      else if (!owner.hasLeft) tell(error)
    }
    await progressDialog.onStopLoading()
  }

  /** What is paid now, and with it what stays due. */
  async setPaymentInfo(amount: number, method: PaymentMethod): Promise<void> {
    await this.cart.setPaidAmount(amount)
    await this.cart.setPaymentMethod(method)
  }

  /**
   * Ends when the back-end has the order, or when the phone keeps it until there is a network: then it gives the key
   * of the waiting sale. An order that could not be sent leaves the cart's payment as it was.
   */
  async #send(cart: Sale, payment: Payment): Promise<number | undefined> {
    if (cart.isOrderUpdate && payment.method === 'qr_payment') {
      // The code alone brings the money of an order that stands as it is paid for.
      if (!isOrderChanged(cart)) return undefined
      return this.#send(cart, { amount: 0, method: 'cod' })
    }
    const { paymentMethod, paidAmount, dueAmount } = cart
    this.#isSending = true
    try {
      await this.setPaymentInfo(payment.amount, payment.method)
      if (cart.isOrderUpdate) await this.updatePosOrder(cart, payment)
      else if (cart.orderId) await this.#changePlacedOrder(cart, cart.orderId, payment)
      else return await this.#placeNewOrder(cart, payment)
    } catch (error) {
      Object.assign(cart, { paymentMethod, paidAmount, dueAmount })
      if (this.cart.isCurrent) await this.cart.replaceSale(cart)
      throw error
    } finally {
      this.#isSending = false
    }
    return undefined
  }

  /** An order that is being edited, or whose due is being cleared. */
  async updatePosOrder(cart: Sale, { amount, method }: Payment): Promise<void> {
    if (method === 'emi' || !cart.orderId) return
    const { form, json } = OrderPlaceApiData.prepareOrderUpdatePostData(amount, method, cart)
    if (placedOrders.get(cart) === json) return
    if (unansweredOrders.has(cart)) await insistUnpaid(cart.orderId, cart)
    const message = await this.#repository.change(cart.orderId, form).catch(error => {
      if (!isOffline(error)) {
        unansweredOrders.add(cart)
        tellOrders()
      }
      throw error
    })
    placedOrders.set(cart, json)
    rememberLoadedOrder(cart)
    // Also when its payment then fails, and the owner goes back.
    tellOrders()
    if (amount < 0 && message) ToastUtils.instance.showWarning(message)
  }

  async #placeNewOrder(cart: Sale, { amount, method }: Payment): Promise<number | undefined> {
    if (method === 'emi') return undefined
    const { form, json } = OrderPlaceApiData.prepareOrderPlacePostData(amount, method, cart)
    // His who taps now, whoever is here when the order can't be sent.
    const queue = new OfflineOrderDbRepository()
    orderSubmitEvent(cart)
    let orderId: string
    try {
      orderId = await this.#repository.place(form)
    } catch (error) {
      posPaymentEvents('submit_form_unsuccessful')
      // An owner who has left, or was logged out by this very answer, can't try again.
      const isToWait = isOffline(error) || queue.owner.hasLeft
      if (!isToWait || !paidAtOnce.includes(method)) throw error
      return this.setOfflineOrder(cart, queue)
    }
    posPaymentEvents('submit_form_successful')
    placedOrders.set(cart, json)
    await this.#keepOrderId(orderId)
    return undefined
  }

  /** An earlier try has placed the order, but its payment failed. Whatever has changed since then is changed there. */
  async #changePlacedOrder(cart: Sale, orderId: string, { amount, method }: Payment): Promise<void> {
    const paid = method === 'emi' ? 0 : amount
    const orderData = () => OrderPlaceApiData.prepareOrderPlacePostData(paid, method, cart)
    if (placedOrders.get(cart) === orderData().json) return
    const order = await new OrderRepository().getDetails(orderId)
    recognizeLines(cart.products ?? [], order.items ?? [])
    const { form, json } = orderData()
    await this.#repository.change(orderId, form)
    placedOrders.set(cart, json)
  }

  async setOfflineOrder(cart: Sale, queue: OfflineOrderDbRepository): Promise<number> {
    const key = await queue.setOfflineData(cart)
    if (!queue.owner.hasLeft) ToastUtils.instance.showWarning(Constants.saleWaits)
    return key
  }

  /** What the chosen method asks for once the order stands. The back key now ends the wait for the host. */
  async #goOn(cart: Sale, payment: Payment, waitingSaleKey?: number): Promise<void> {
    const isAwaited = () => payment === this.#lastPayment && this.page.isOpen && this.cart.isCurrent
    if (!isAwaited()) return
    const { amount, method, gateway } = payment
    if (method === 'qr_payment') {
      const { orderId, customer } = cart
      const endSale = () => (cart.isOrderUpdate ? navigateToOrderDetails : navigateToNewSale)(cart)
      if (!gateway || !orderId || !customer) return
      return openPaymentCode({ gateway, amount, orderId, customer, endSale }, this.page, isAwaited)
    }
    if (method === 'payment_link') {
      await this.setPaymentInfo(0, method)
      if (!(await this.#host.navigateToPaymentLink(amount, cart.orderId ?? ''))) return
    }
    if (method === 'emi') {
      const { json } = OrderPlaceApiData.prepareOrderPlacePostData(amount, method, cart)
      const orderId = await this.#host.navigateToEmi(amount, json)
      if (orderId && (isAwaited() || !cart.orderId)) await this.#keepOrderId(orderId)
      if (isAwaited()) await this.setPaymentInfo(0, method)
      if (!orderId) return
    }
    if (isAwaited()) openScreen('PosOrderSuccessView', { sale: cart, waitingSaleKey })
  }

  /** The answer may come when the next sale has begun already: that one must not take the order for its own. */
  async #keepOrderId(orderId: string): Promise<void> {
    if (this.cart.isCurrent) await this.cart.setOrderId(orderId)
  }
}

/** Whoever tries once more after a lost answer would otherwise pay, or get his money back, twice. */
async function insistUnpaid(orderId: string, { previousPaidAmount = 0 }: Sale): Promise<void> {
  const { price } = await new OrderRepository().getDetails(orderId)
  if ((StringExtension.toDouble(price?.paid) ?? 0) !== previousPaidAmount) throw new PaidMeanwhile()
}

/** Whoever shows orders reads them anew. */
function tellOrders() {
  EventBusUtils.getInstance().fire(new OrderListResetEvent())
}

function tell(error: unknown) {
  const { showError, showWarning } = ToastUtils.instance
  if (isOffline(error)) showWarning(Constants.internetError)
  else if (error instanceof ApiFailure) showWarning(Constants.genericError)
  else showError(Constants.genericError)
}
