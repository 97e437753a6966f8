import { answerInTime } from '../../../common/api/answer_in_time'
import { ApiFailure, isOffline, isUnanswered } from '../../../common/api/api_failure'
import { knownFailures } from '../../../common/api/known_failures'
import { isLineSilent } from '../../../common/api/line'
import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { readNumber } from '../../../common/formats/amounts'
import { toasts } from '../../../common/ui/toasts/toasts'
import { finishBeforeClosing } from '../../../platform/method_channel'
import type { Cart } from '../cart/cart'
import { isOrderChanged, LoadedOrder } from '../cart/loaded_order'
import type { Sale } from '../cart/sale'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { changedOrderForm, newOrderForm } from '../orders/order_form'
import { OrderRepository } from '../orders/order_repository'
import { changeOrder, placeOrder, StillOnItsWay, takeUpLostOrder } from '../orders/place_order'
import { recognizeLines } from '../orders/recognize_lines'
import { saleWaits } from '../parts/sale_waits'
import { isStorePublished } from './is_store_published'
import { isPaidAtOnce, type Payment } from './payment'
import { orderSubmitEvent, posPaymentEvents } from './payment_events'
import { SentSale } from './sent_sale'

/** An earlier try, whose answer got lost, has changed what is paid for this order. */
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
      await this.cart.setPayment(payment.amount, payment.method)
      if (sale.isOrderUpdate) await this.#sendEdit(sale, payment)
      else if (!(await this.#changePlaced(sale, payment))) return await this.#sendNew(sale, payment)
    } catch (error) {
      Object.assign(sale, { paymentMethod, paidAmount, dueAmount })
      if (this.cart.isCurrent) await this.cart.replaceSale(sale)
      throw error
    }
    return undefined
  }

  /** An order that is being edited, or whose due is being cleared. */
  async #sendEdit(sale: Sale, payment: Payment): Promise<void> {
    if (!sale.orderId) return
    const { form, json } = changedOrderForm(sale, payment)
    if (sale.takenOrder === json) return
    if (sale.isPaymentUncertain) await this.#insistUnpaid(sale.orderId, sale)
    if (payment.method === 'emi') return
    sale.takenOrder = undefined
    const message = await this.#orders.change(sale.orderId, form).catch(error => {
      if (!isOffline(error)) {
        sale.isPaymentUncertain = true
        tellOrders()
      }
      throw error
    })
    sale.takenOrder = json
    sale.loadedOrder = new LoadedOrder(sale)
    // Also when its payment then fails, and the owner goes back.
    tellOrders()
    if (payment.amount < 0 && message) toasts.showWarning(message)
  }

  /** Fails when the lost try has arrived after all: sent again, the payment would be booked twice. */
  async #insistUnpaid(orderId: string, { previousPaidAmount = 0 }: Sale): Promise<void> {
    const { price } = await this.#orders.getDetails(orderId)
    if ((readNumber(price?.paid) ?? 0) !== previousPaidAmount) throw new PaidMeanwhile()
  }

  async #sendNew(sale: Sale, payment: Payment): Promise<number | undefined> {
    // Belongs to the owner who taps now: another may be signed in by the time the sending fails.
    const queue = new WaitingSales()
    const sent = new SentSale(sale, queue, isPaidAtOnce(payment))
    if (payment.method === 'emi') {
      // The host places it, unless a lost try has.
      const orderId = await takeUpLostOrder(sent, { ...payment, amount: 0 })
      if (orderId) await this.cart.setOrderId(orderId)
      return undefined
    }
    orderSubmitEvent(sale)
    const canWait = sent.isPaid && !(await isStorePublished())
    const key = await (canWait ? this.#sendInTime(sent, payment) : this.#sendOrKeep(sent, payment))
    if (key !== undefined && !queue.owner.hasLeft) toasts.showWarning(saleWaits)
    return key
  }

  /**
   * The customer has paid, and needn't wait for a dead line. What was sent can't be called back on a phone: the request
   * goes on by itself, and its answer counts.
   */
  async #sendInTime(sent: SentSale, payment: Payment): Promise<number | undefined> {
    const sending = this.#sendOrKeep(sent, payment, true)
    const end = await answerInTime(sending)
    return end ? end.answer : ((await sent.leave()) ?? sending)
  }

  /** Sends the sale. When that fails and the sale may wait, keeps it on the phone and gives its key. */
  async #sendOrKeep(sent: SentSale, payment: Payment, canWait = false): Promise<number | undefined> {
    const { json } = newOrderForm(sent.sale, payment)
    let orderId: string
    try {
      if (canWait && isLineSilent.peek()) throw new ApiFailure(knownFailures.noNetwork)
      orderId = await placeOrder(sent, payment, canWait)
    } catch (error) {
      posPaymentEvents('submit_form_unsuccessful')
      const isUnheard = canWait && isUnanswered(error)
      if (isUnheard) isLineSilent.value = true
      const isStillOnItsWay = error instanceof StillOnItsWay
      const isToWait =
        isOffline(error) ||
        isUnheard ||
        isStillOnItsWay ||
        sent.isLeft ||
        sent.queue.owner.hasLeft ||
        !this.isShown()
      if (isToWait && sent.isPaid) return sent.keep()
      await sent.letGo()
      throw error
    }
    // The module closes after this: left in the queue, the sale would be offered for sending at the next start.
    finishBeforeClosing(sent.arrive(orderId).then(() => sent.isLeft && tellOrders()))
    posPaymentEvents('submit_form_successful')
    sent.sale.takenOrder = json
    await this.cart.setOrderId(orderId)
    return undefined
  }

  /**
   * An earlier try has placed the order, but its payment failed. Whatever has changed since then is changed there. False
   * when there is no such order, or no longer.
   */
  async #changePlaced(sale: Sale, payment: Payment): Promise<boolean> {
    if (!sale.orderId) return false
    const paid = payment.method === 'emi' ? { ...payment, amount: 0 } : payment
    const content = () => newOrderForm(sale, paid).json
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

/** Pages that show orders read them anew. */
function tellOrders() {
  eventBus.fire(new OrderListResetEvent())
}
