import { isOffline } from '../../../common/api/api_failure'
import { EventBusUtils } from '../../../common/events/event_bus_utils'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { readNumber } from '../../../common/formats/amounts'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import type { Cart } from '../cart/cart'
import { isOrderChanged, rememberLoadedOrder } from '../cart/loaded_order'
import type { Sale } from '../cart/sale'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { changedOrderForm, newOrderForm } from '../orders/order_form'
import { OrderRepository } from '../orders/order_repository'
import { changeOrder, placeOrder, takeUpLostOrder } from '../orders/place_order'
import { recognizeLines } from '../orders/recognize_lines'
import { saleWaits } from '../parts/sale_waits'
import { isPaidAtOnce, type Payment, type PaymentMethod } from './payment'
import { orderSubmitEvent, posPaymentEvents } from './payment_events'
import { SentSale } from './sent_sale'

/** The order has been paid, or its money given back, by a try without an answer. */
export class PaidMeanwhile extends Error {}

/** Brings the sale that is paid to the back-end: as a new order, or as a change of the one that it has already. */
export class SaleSending {
  readonly #orders = new OrderRepository()

  constructor(
    private readonly cart: Cart,
    /** Whether the owner still sees the sale, so that he can try again. */
    private readonly isShown: () => boolean,
  ) {}

  /**
   * Ends when the back-end has the order, or when the phone keeps it until there is a network: then it gives the key
   * of the waiting sale. An order that could not be sent leaves the cart's payment as it was.
   */
  async send(sale: Sale, payment: Payment): Promise<number | undefined> {
    if (sale.isOrderUpdate && payment.method === 'qr_payment') {
      // The code alone brings the money of an order that stands as it is paid for.
      if (!isOrderChanged(sale) && !sale.isPaymentUncertain) return undefined
      return this.send(sale, { amount: 0, method: 'cod' })
    }
    const { paymentMethod, paidAmount, dueAmount } = sale
    try {
      await this.setPayment(payment.amount, payment.method)
      if (sale.isOrderUpdate) await this.#updateOrder(sale, payment)
      else if (!(await this.#changePlacedOrder(sale, payment))) return await this.#placeOrder(sale, payment)
    } catch (error) {
      Object.assign(sale, { paymentMethod, paidAmount, dueAmount })
      if (this.cart.isCurrent) await this.cart.replaceSale(sale)
      throw error
    }
    return undefined
  }

  /** What is paid now, and with it what stays due. */
  async setPayment(amount: number, method: PaymentMethod): Promise<void> {
    await this.cart.setPaidAmount(amount)
    await this.cart.setPaymentMethod(method)
  }

  /** The answer may come when the next sale has begun already: that one must not take the order for its own. */
  async keepOrderId(orderId: string): Promise<void> {
    if (this.cart.isCurrent) await this.cart.setOrderId(orderId)
  }

  /** An order that is being edited, or whose due is being cleared. */
  async #updateOrder(sale: Sale, { amount, method }: Payment): Promise<void> {
    if (!sale.orderId) return
    const { form, json } = changedOrderForm(amount, method, sale)
    if (sale.takenOrder === json) return
    if (sale.isPaymentUncertain) await this.#insistUnpaid(sale.orderId, sale)
    if (method === 'emi') return
    sale.takenOrder = undefined
    const message = await this.#orders.change(sale.orderId, form).catch(error => {
      if (!isOffline(error)) {
        sale.isPaymentUncertain = true
        tellOrders()
      }
      throw error
    })
    sale.takenOrder = json
    rememberLoadedOrder(sale)
    // Also when its payment then fails, and the owner goes back.
    tellOrders()
    if (amount < 0 && message) ToastUtils.instance.showWarning(message)
  }

  /** Whoever tries once more after a lost answer would otherwise pay, or get his money back, twice. */
  async #insistUnpaid(orderId: string, { previousPaidAmount = 0 }: Sale): Promise<void> {
    const { price } = await this.#orders.getDetails(orderId)
    if ((readNumber(price?.paid) ?? 0) !== previousPaidAmount) throw new PaidMeanwhile()
  }

  async #placeOrder(sale: Sale, payment: Payment): Promise<number | undefined> {
    const { amount, method } = payment
    // His who taps now, whoever is here when the order can't be sent.
    const queue = new WaitingSales()
    const sent = new SentSale(sale, queue, isPaidAtOnce(payment))
    if (method === 'emi') {
      // The host places it, unless a lost try has.
      const orderId = await takeUpLostOrder(sale, { amount: 0, method }, sent)
      if (orderId) await this.keepOrderId(orderId)
      return undefined
    }
    const { json } = newOrderForm(amount, method, sale)
    orderSubmitEvent(sale)
    let orderId: string
    try {
      orderId = await placeOrder(sale, payment, sent)
    } catch (error) {
      posPaymentEvents('submit_form_unsuccessful')
      const isToWait = isOffline(error) || queue.owner.hasLeft || !this.isShown()
      if (!isToWait || !isPaidAtOnce(payment)) {
        await sent.letGo()
        throw error
      }
      const key = await sent.keep()
      if (!queue.owner.hasLeft) ToastUtils.instance.showWarning(saleWaits)
      return key
    }
    void sent.letGo()
    posPaymentEvents('submit_form_successful')
    sale.takenOrder = json
    await this.keepOrderId(orderId)
    return undefined
  }

  /**
   * An earlier try has placed the order, but its payment failed. Whatever has changed since then is changed there. False
   * when there is no such order, or no longer.
   */
  async #changePlacedOrder(sale: Sale, { amount, method }: Payment): Promise<boolean> {
    if (!sale.orderId) return false
    const paid = { amount: method === 'emi' ? 0 : amount, method }
    const content = () => newOrderForm(paid.amount, method, sale).json
    if (sale.takenOrder === content()) return true
    sale.takenOrder = undefined
    const order = await this.#orders.findDetails(sale.orderId)
    if (!order) {
      Object.assign(sale, { orderId: undefined, lostOrder: undefined })
      recognizeLines(sale.products ?? [], [])
      return false
    }
    await changeOrder(order, sale, paid)
    sale.takenOrder = content()
    return true
  }
}

/** Whoever shows orders reads them anew. */
function tellOrders() {
  EventBusUtils.getInstance().fire(new OrderListResetEvent())
}
