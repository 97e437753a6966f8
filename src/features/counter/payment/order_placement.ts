import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import {
  ApiFailure,
  failureText,
  isOffline,
  isOutcomeUnknown,
  mayHaveSucceeded,
} from '../../../common/api/api_failure'
import { knownFailures } from '../../../common/api/known_failures'
import { Owner } from '../../../common/host/owner'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { closeSoon, openProgressDialog } from '../../../common/ui/dialogs/progress_dialog'
import { toasts } from '../../../common/ui/toasts/toasts'
import { openPaymentCode } from '../../payments/payment_codes/open_payment_code'
import type { Cart } from '../cart/cart'
import type { Sale } from '../cart/sale'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { changedOrderForm, newOrderForm } from '../orders/order_form'
import { recordPlacedOrder } from '../orders/place_order'
import { leaveChangedSale } from '../parts/changed_sale'
import { navigateToNewSale, navigateToOrderDetails } from '../success/leave_sale'
import { isPaidAtOnce, type Payment } from './payment'
import { PaymentChanged, SaleSending } from './sale_sending'

/**
 * Places the order for the chosen payment, then opens the next page. Sends one order at a time: until the
 * reply, further taps and the back key are ignored.
 */
export class OrderPlacement {
  readonly #host = new PlatformConnection()
  readonly #sending
  #isSending = false
  #lastPayment: Payment | undefined

  constructor(
    /** The payment page. */
    private readonly page: Handle,
    /** Contains the sale that the page shows. */
    private readonly cart: Cart,
  ) {
    this.#sending = new SaleSending(cart, () => this.#isShown)
  }

  async placePosOrder(payment: Payment): Promise<void> {
    if (this.#isSending) return
    this.#isSending = true
    this.#lastPayment = payment
    const owner = Owner.current
    const { sale } = this.cart
    const { lastAttempt } = sale
    sale.possiblePayments += 1
    let mayBePaid: boolean
    const progress = openProgressDialog()
    progress.onBack = () => {
      if (!this.#isSending) progress.close()
    }
    try {
      const waitingSaleKey = await this.#sending.send(sale, payment).finally(() => {
        this.#isSending = false
      })
      mayBePaid = await this.#openNextPage(sale, payment, progress, waitingSaleKey)
    } catch (error) {
      // Cash may have been booked, or the goods sold on credit, even if the request has failed. If only the
      // search for an earlier order has failed, nothing was sent.
      mayBePaid = isPaidAtOnce(payment) && mayHaveSucceeded(error) && sale.lastAttempt !== lastAttempt
      // The earlier payment has most likely been booked: the owner must check the order before paying again.
      if (error instanceof PaymentChanged)
        leaveChangedSale(this.page, 'PosOrderDetails', 'অর্ডার আপডেট হয়েছে, বাকি দেখে নিন')
      else if (!owner.hasSignedOut) tell(error)
    }
    if (!mayBePaid) sale.possiblePayments -= 1
    await closeSoon(progress)
  }

  get #isShown() {
    return this.page.isOpen && this.cart.isCurrent
  }

  /**
   * Continues after the sale was sent: shows a bank's code, or the success page once the host has done its
   * part. The back key now closes the progress dialog, and a code that comes later isn't shown. A payment
   * that the host has completed still counts. Returns false if the customer can't pay in this way.
   */
  async #openNextPage(
    sale: Sale,
    payment: Payment,
    progress: Handle,
    waitingSaleKey?: number,
  ): Promise<boolean> {
    const isAwaited = () => payment === this.#lastPayment && this.#isShown
    if (!isAwaited()) return true
    const { amount, method, gateway } = payment
    const endSale = () => (sale.isOrderUpdate ? navigateToOrderDetails : navigateToNewSale)(sale)
    if (method === 'qr_payment') {
      const { orderId, customer } = sale
      if (!gateway || !orderId || !customer) return false
      const isWanted = () => progress.isOpen && isAwaited()
      const isShown = openPaymentCode({ gateway, amount, orderId, customer, endSale }, this.page, isWanted)
      return Promise.race([isShown, progress.result.then(() => false)])
    }
    if (method === 'payment_link') {
      this.cart.setPayment(0, method)
      if (!(await this.#host.navigateToPaymentLink(amount, sale.orderId ?? ''))) return false
    }
    if (method === 'emi') {
      const orderForm = sale.isOrderUpdate ? changedOrderForm : newOrderForm
      const { json } = orderForm(sale, payment)
      // Belongs to the owner who taps now: another may be signed in by the time the host answers.
      const queue = new WaitingSales()
      const orderId = await this.#host.navigateToEmi(amount, json)
      if (orderId) {
        const sentAt = Date.now()
        // Otherwise an equal sale without a reply would take the host's order for its own.
        recordPlacedOrder(orderId, sentAt, queue)
        if (isAwaited() || !sale.orderId) {
          sale.lastAttempt = { json, total: sale.totalAmount, sentAt, orderId }
          this.cart.setOrderId(orderId)
        }
      }
      if (isAwaited()) this.cart.setPayment(0, method)
      // An order that existed before may be paid now: the host doesn't report that.
      if (!orderId) return sale.orderId !== undefined
    }
    // Set before the page has loaded: the back key must never return to the payment of a paid sale.
    if (isAwaited()) openScreen('PosOrderSuccessView', { sale, waitingSaleKey }).onBack = endSale
    return true
  }
}

function tell(error: unknown) {
  const { showError, showWarning } = toasts
  if (isOffline(error) || isOutcomeUnknown(error)) showWarning(failureText(error))
  else if (error instanceof ApiFailure) showWarning(knownFailures.generic)
  else showError(knownFailures.generic)
}
