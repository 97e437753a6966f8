import { ApiFailure, hasNoReply, isOffline, Refusal } from '../../../common/api/api_failure'
import { isBackEndSilent } from '../../../common/api/back_end_silence'
import { knownFailures } from '../../../common/api/known_failures'
import { MayStillArrive } from '../../../common/api/late_request'
import { replyInTime } from '../../../common/api/reply_in_time'
import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { readNumber } from '../../../common/formats/amounts'
import { toasts } from '../../../common/ui/toasts/toasts'
import { findUntilArrived } from '../../../common/ui/wait_for_late_request'
import { finishBeforeClosing } from '../../../platform/method_channel'
import type { Cart } from '../cart/cart'
import { isOrderChanged, LoadedOrder } from '../cart/loaded_order'
import type { Sale } from '../cart/sale'
import { paidBefore } from '../cart/totals'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { changedOrderForm } from '../orders/order_form'
import { OrderRepository } from '../orders/order_repository'
import { contentOf, placeOrder, recoverLostOrder } from '../orders/place_order'
import { saleWaitsMessage } from '../parts/sale_waits'
import { isStorePublished } from './is_store_published'
import { OutgoingSale } from './outgoing_sale'
import { isPaidAtOnce, type Payment } from './payment'
import { logOrderSubmit, logPaymentEvent } from './payment_events'

/** Thrown if the order's paid amount has changed: the payment whose reply got lost has most likely arrived. */
export class PaymentChanged extends Error {}

/** Sends a sale to the back-end: as a new order, or as a change of the order that it already has. */
export class SaleSending {
  readonly #orders = new OrderRepository()

  constructor(
    private readonly cart: Cart,
    /** Returns true while the owner sees the sale, and can try again after a failure. */
    private readonly isShown: () => boolean,
  ) {}

  /**
   * Sends the sale's order. If that fails but the sale may wait, stores the sale on the phone and returns its
   * key. Otherwise restores the sale's previous payment and throws.
   */
  async send(sale: Sale, payment: Payment): Promise<number | undefined> {
    if (sale.isOrderUpdate && payment.method === 'qr_payment') {
      // The bank's code pays the order. Only changes of the order have to be sent before.
      if (!isOrderChanged(sale) && !sale.lostChange) return undefined
      return this.send(sale, { amount: 0, method: 'cod' })
    }
    const { paymentMethod, paidAmount, dueAmount } = sale
    try {
      this.cart.setPayment(payment.amount, payment.method)
      if (!sale.isOrderUpdate) return await this.#sendNew(sale, payment)
      await this.#sendEdit(sale, payment)
    } catch (error) {
      Object.assign(sale, { paymentMethod, paidAmount, dueAmount })
      if (this.cart.isCurrent) this.cart.replaceSale(sale)
      throw error
    }
    return undefined
  }

  /** Sends the changes of a placed order, or the payment of its due. */
  async #sendEdit(sale: Sale, payment: Payment): Promise<void> {
    if (!sale.orderId) return
    const { form, json } = changedOrderForm(sale, payment)
    if (sale.acceptedOrder === json) return
    if (await this.#hasLatePayment(sale.orderId, sale)) {
      reloadOrderLists()
      throw new PaymentChanged()
    }
    if (payment.method === 'emi') return
    sale.acceptedOrder = undefined
    const message = await recordFailure(sale, payment, this.#orders.change(sale.orderId, form))
    sale.acceptedOrder = json
    sale.loadedOrder = new LoadedOrder(sale)
    // The lists show the changed order even if the payment then fails and the owner goes back.
    reloadOrderLists()
    if (payment.amount < 0 && message) toasts.showWarning(message)
  }

  /**
   * Returns true if the payment whose reply got lost has been booked. Waits while it may still arrive: if it
   * were sent again now, it could be booked twice.
   */
  async #hasLatePayment(orderId: string, sale: Sale): Promise<boolean> {
    const { lostChange } = sale
    if (!lostChange?.hasPayment) return false
    const isBooked = await findUntilArrived(lostChange, async () => {
      const order = await this.#orders.findDetails(orderId)
      return (readNumber(order?.price?.paid) ?? 0) !== paidBefore(sale) || undefined
    })
    return isBooked === true
  }

  /** Places the order of a new sale. If an earlier attempt has placed it already, only updates it. */
  async #sendNew(sale: Sale, payment: Payment): Promise<number | undefined> {
    const paid = payment.method === 'emi' ? { ...payment, amount: 0 } : payment
    const isUnchanged = sale.lastAttempt?.json === contentOf(sale, paid)
    if (sale.orderId && isUnchanged) return undefined
    // The last order stays as it is. Otherwise, a sold order would be overwritten by the next sale.
    if (!isUnchanged && isNextSale(sale)) Object.assign(sale, { lastAttempt: undefined, possiblePayments: 1 })
    sale.sentLines = [...(sale.products ?? [])]
    // The order's receipt is wrong until the order is updated. `lastAttempt` has the id as well.
    sale.orderId = undefined
    // Belongs to the owner who taps now: another may be signed in by the time the sending fails.
    const queue = new WaitingSales()
    const isPaid = isPaidAtOnce(payment)
    const canWait = isPaid && !(await isStorePublished())
    const outgoing = new OutgoingSale(sale, queue, isPaid, canWait)
    if (payment.method === 'emi') {
      // The host places the order, unless an earlier attempt has placed it already.
      const orderId = await recoverLostOrder(outgoing, paid)
      if (orderId) this.cart.setOrderId(orderId)
      return undefined
    }
    logOrderSubmit(sale)
    const key = await (canWait ? this.#sendInTime(outgoing, payment) : this.#sendOrKeep(outgoing, payment))
    if (key !== undefined && !queue.owner.hasSignedOut) toasts.showWarning(saleWaitsMessage)
    return key
  }

  /**
   * Sends a sale that the customer has paid. If the reply takes too long, returns the key of the stored sale,
   * so that the customer needn't wait. The request can't be cancelled on a phone, and its reply still counts.
   */
  async #sendInTime(outgoing: OutgoingSale, payment: Payment): Promise<number | undefined> {
    const sending = this.#sendOrKeep(outgoing, payment)
    const end = await replyInTime(sending)
    return end ? end.reply : ((await outgoing.continueWithoutReply()) ?? sending)
  }

  /** Sends the sale. If that fails and the sale may wait, stores it on the phone and returns its key. */
  async #sendOrKeep(outgoing: OutgoingSale, payment: Payment): Promise<number | undefined> {
    const { canWait } = outgoing
    let orderId: string
    try {
      if (canWait && isBackEndSilent.peek()) throw new ApiFailure(knownFailures.noNetwork)
      orderId = await placeOrder(outgoing, payment)
    } catch (error) {
      logPaymentEvent('submit_form_unsuccessful')
      const isUnheard = canWait && hasNoReply(error)
      if (isUnheard) isBackEndSilent.value = true
      const isToWait =
        isOffline(error) ||
        isUnheard ||
        error instanceof MayStillArrive ||
        outgoing.hasOwnerGoneOn ||
        outgoing.queue.owner.hasSignedOut ||
        !this.isShown()
      if (isToWait && outgoing.isPaid) return outgoing.keepWaiting()
      await outgoing.removeAfterFailure()
      throw error
    }
    // Delays closing until the sale has left the queue. Otherwise the next start would offer to send it.
    const finished = outgoing.finishPlaced().then(() => outgoing.hasOwnerGoneOn && reloadOrderLists())
    finishBeforeClosing(finished.catch(console.error))
    logPaymentEvent('submit_form_successful')
    this.cart.setOrderId(orderId)
    return undefined
  }
}

/**
 * Returns true if an earlier payment may have succeeded and the owner has replaced all lines since. The present
 * payment is already counted.
 */
function isNextSale({ possiblePayments, products = [], sentLines = [] }: Sale): boolean {
  return possiblePayments > 1 && !products.some(line => sentLines.includes(line))
}

/** Sets the sale's `lostChange` if a change of its order gets no successful reply. */
async function recordFailure<Answer>(sale: Sale, payment: Payment, change: Promise<Answer>): Promise<Answer> {
  const sentAt = Date.now()
  return change.catch(error => {
    if (!isOffline(error)) {
      const isRefused = error instanceof Refusal
      const hasPayment = !isRefused && isPaidAtOnce(payment) && payment.amount !== 0
      sale.lostChange = { sentAt, givenUpAt: Date.now(), hasPayment }
      reloadOrderLists()
    }
    throw error
  })
}

/** Makes the pages that show orders reload them. */
function reloadOrderLists() {
  eventBus.fire(new OrderListResetEvent())
}
