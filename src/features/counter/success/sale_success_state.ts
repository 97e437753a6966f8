import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { ignoreIfMade } from '../../../common/api/ignore_if_made'
import { knownFailures } from '../../../common/api/known_failures'
import { network } from '../../../common/api/network'
import { LaunchUtils } from '../../../common/host/launch_utils'
import { OneChange } from '../../../common/ui/one_change'
import { showFailure, toasts } from '../../../common/ui/toasts/toasts'
import { Cart } from '../cart/cart'
import { Sale, type SaleCustomer } from '../cart/sale'
import { dueOf } from '../cart/totals'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { InvoiceRepository } from '../orders/invoice_repository'
import { OrderRepository } from '../orders/order_repository'
import { InvoiceOpening } from '../parts/invoice_opening'
import { isCustomerFixed } from '../parts/is_customer_fixed'
import { pickCustomer } from '../parts/pick_customer'
import { saleWaitsMessage } from '../parts/sale_waits'
import { assertSmsBalance } from '../parts/wallet_balance'
import { ReceiptPrinting } from '../printer/receipt_printing'
import { navigateToHistory, navigateToNewSale, navigateToOrderDetails } from './leave_sale'
import { saleReceipt } from './sale_receipt'

const { showError, showSuccess, showWarning } = toasts

/** The state of the page that is shown after a sale: receipts, the customer, and the ways to leave. */
export class SaleSuccessState {
  readonly sale
  readonly printing
  readonly #invoices = new InvoiceRepository()
  readonly #invoiceOpening
  readonly #change = new OneChange()
  #isLeaving = false

  constructor(
    page: Handle,
    /** The finished sale. The next sale is a new object. */
    private readonly finished: Sale,
    private readonly waitingSaleKey?: number,
  ) {
    this.sale = signal(shownSale(finished))
    this.#invoiceOpening = new InvoiceOpening(page)
    this.printing = new ReceiptPrinting(page, {
      receipt: partner => saleReceipt(finished, partner),
      printsAutomatically: true,
    })
    page.onBack = this.goBack
  }

  downloadReceipt = async () => {
    const orderId = this.#placedOrderId()
    if (orderId) await this.#invoiceOpening.open(() => this.#invoices.draw(orderId))
  }

  /** Sends the receipt to the customer. If the sale has none, the owner picks a customer first. */
  sendReceipt = async (way: 'sms' | 'email') => {
    const orderId = this.#placedOrderId()
    if (!orderId) return
    if (!(await network.check())) {
      return showError('Please Check Your Internet To Access this Feature')
    }
    if (!this.finished.customer) {
      const customer = await pickCustomer()
      if (!customer || !(await this.setCustomer(customer))) return
    }
    if (way === 'sms') {
      if (await this.#change.run(() => this.#sendSms(orderId)))
        showSuccess('সফলভাবে এসএমএস রিকুয়েস্ট সম্পন্ন হয়েছে!')
    } else if (await this.#change.run(() => this.#invoices.sendEmail(orderId))) {
      showSuccess('সফলভাবে ইমেইল পাঠানো হয়েছে!')
    }
  }

  /** Changes the customer of the order and the sale. Resolves with false if the change has failed. */
  setCustomer = async (customer: SaleCustomer | undefined): Promise<boolean> => {
    const message = await this.#change.run(() => this.#changeCustomer(customer))
    if (message === undefined) return false
    new Cart(this.finished).setCustomer(customer)
    this.sale.value = shownSale(this.finished)
    if (message !== true) showSuccess(message)
    return true
  }

  /** Opens the website of a shop for receipt printers. */
  goToPrinterShop = () => LaunchUtils.openUrl(import.meta.env.VITE_PRINTER_SHOP_URL).catch(showFailure)

  startNewSale = () => this.#leave(navigateToNewSale)
  goToHistory = () => this.#leave(navigateToHistory)
  goBack = () => this.#leave(this.finished.isOrderUpdate ? navigateToOrderDetails : navigateToNewSale)

  /** Leaves the page. Further taps are ignored. */
  async #leave(exit: (ended: Sale) => Promise<void>) {
    if (this.#isLeaving) return
    this.#isLeaving = true
    await exit(this.finished)
  }

  /** Returns the order's id. For a waiting sale, which has none yet, shows a toast and returns undefined. */
  #placedOrderId(): string | undefined {
    const { orderId } = this.finished
    if (!orderId) showWarning(saleWaitsMessage)
    return orderId
  }

  async #sendSms(orderId: string): Promise<boolean> {
    if (!(await assertSmsBalance())) return false
    await this.#invoices.sendSms(orderId)
    return true
  }

  /** Changes the waiting sale first, if it is still in the queue: it is later sent with the new customer. */
  async #changeCustomer(customer: SaleCustomer | undefined): Promise<string | undefined> {
    const key = this.waitingSaleKey
    const changed = Object.assign(new Sale(), this.finished, { customer })
    const isWaiting = key !== undefined && (await new WaitingSales().replace(key, changed))
    const { orderId } = this.finished
    if (orderId) return changeCustomer(orderId, customer?.id)
    if (!isWaiting) throw new ApiFailure(knownFailures.generic)
    return 'Successful'
  }
}

function changeCustomer(orderId: string, customerId: string | undefined): Promise<string | undefined> {
  const orders = new OrderRepository()
  const isChanged = async () => (await orders.getDetails(orderId)).customer?.id === customerId
  return orders.changeCustomer(orderId, customerId).catch(ignoreIfMade(isChanged))
}

function shownSale(sale: Sale) {
  const { dueAmount = 0, paidAmount = 0, customer, isOrderUpdate = false } = sale
  const givenBack = isOrderUpdate && paidAmount < 0 ? -paidAmount : 0
  return {
    /** The charged amount. For an edited order, only the amount that was added or paid back. */
    charged: givenBack || dueOf(sale),
    /** The amount that the customer still owes. A negative amount was paid back. */
    due: givenBack ? -givenBack : dueAmount,
    customer,
    isCustomerFixed: isCustomerFixed(sale),
    isOrderUpdate,
  }
}
