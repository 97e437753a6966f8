import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { network } from '../../../common/api/network'
import { readNumber, shortAmount } from '../../../common/formats/amounts'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { toasts } from '../../../common/ui/toasts/toasts'
import { Cart } from '../cart/cart'
import type { Sale, SaleCustomer } from '../cart/sale'
import { dueOf } from '../cart/totals'
import { leaveChangedSale } from '../parts/changed_sale'
import { isCustomerFixed } from '../parts/is_customer_fixed'
import { pickCustomer } from '../parts/pick_customer'
import { choosePayment } from './choose_payment'
import { isStorePublished } from './is_store_published'
import { OrderPlacement } from './order_placement'
import { logPaymentEvent } from './payment_events'
import { PaymentOption } from './payment_option'

/** The smallest amount in taka that can be paid in instalments. */
const emiMinimum = 5000

/** The state of the payment page for the current sale. */
export class PaymentPageState {
  readonly #cart = Cart.ofShownSale()
  readonly sale = signal(shownSale(this.#cart.sale))
  readonly received = signal(shortAmount(this.sale.peek().due))
  readonly isOnline = signal(true)
  readonly hasEmiBadge = signal(false)
  readonly #host = new PlatformConnection()
  readonly #placement: OrderPlacement
  #lastTap = 0

  constructor(private readonly page: Handle) {
    this.#placement = new OrderPlacement(page, this.#cart)
    this.#cart.setCustomerChanged(false)
  }

  /** Checks the network. Call this when the page has been rendered. */
  async start(): Promise<void> {
    // The page offers payment links whatever the answer is, but the host is asked each time.
    void this.#host.checkPaymentLinkAvailability()
    logPaymentEvent('view_bill_collection', { has_customer: this.#cart.hasCustomer ? '1' : '0' })
    this.isOnline.value = await network.check()
    if (this.isOnline.peek()) return
    await network.untilConnected()
    this.isOnline.value = true
  }

  closeEmiBadge = () => {
    this.hasEmiBadge.value = false
  }

  /** Changes the customer. The typed amount stays. */
  setCustomer = (customer: SaleCustomer | undefined) => {
    this.#cart.setCustomerChanged(true)
    this.sale.value = shownSale(this.#cart.setCustomer(customer))
  }

  /**
   * Handles a tap on a way to pay. A newer tap replaces one that is still waiting for the host or the phone.
   * A tap is ignored if another page has opened while it waited.
   */
  pay = async (option: PaymentOption) => {
    this.#lastTap += 1
    const tap = this.#lastTap
    const isOvertaken = () => tap !== this.#lastTap || !this.page.isOnTop
    if (!this.#isAsShown()) return leaveChangedSale(this.page)
    const received = readNumber(this.received.peek().replaceAll(',', ''))
    const due = dueOf(this.#cart.sale)

    if (option === PaymentOption.emi && due < emiMinimum) {
      this.hasEmiBadge.value = true
      return
    }
    if (option === PaymentOption.emi || option === PaymentOption.digital) {
      const access = await this.#host.getDigitalAccess(
        option === PaymentOption.emi ? 'emi_access' : 'digital_access',
      )
      if (isOvertaken()) return
      if (access === undefined) return refuseInput()
      if (openSetUpIfNeeded(access)) return
    }
    if (received === undefined) return refuseInput()
    const isOnline = await network.check()
    const isBlocked = !isOnline && (await isStorePublished())
    if (isOvertaken()) return
    if (isBlocked) return void DialogHelper.ask(DialogEnum.offlineSaleBlocked)
    if (!isOnline && option !== PaymentOption.cash) return tellOffline()
    const payment = await choosePayment(option, received, due)
    if (payment && (!payment.needsCustomer || (await this.#ensureCustomer()))) {
      if (!this.#isAsShown()) return leaveChangedSale(this.page)
      await this.#placement.placePosOrder(payment)
    }
  }

  /** Returns false if the sale has changed: the host can empty or replace the cart while the page is open. */
  #isAsShown(): boolean {
    const { isCurrent, lineCount, sale } = this.#cart
    // The back-end can return a placed order without lines that still has a due.
    const isSale = lineCount > 0 || sale.isOrderUpdate === true
    return isCurrent && isSale && dueOf(sale) === this.sale.peek().due
  }

  /** Lets the owner choose a customer if there is none. Returns false if the owner chooses none. */
  async #ensureCustomer(): Promise<boolean> {
    if (this.#cart.hasCustomer) return true
    const customer = await pickCustomer()
    if (customer) this.setCustomer(customer)
    return customer !== undefined
  }
}

function shownSale(sale: Sale) {
  return { due: dueOf(sale), customer: sale.customer, isCustomerFixed: isCustomerFixed(sale) }
}

/** If the shop can't take digital payments yet, opens the page that sets them up and returns true. */
function openSetUpIfNeeded(access: string): boolean {
  if (access === 'Not verified') openScreen('ScreenDigitalSalesStart')
  else if (access === 'Inactive') openScreen('ScreenPaymentServiceList', { isConfigure: false })
  else return false
  return true
}

function tellOffline() {
  toasts.showWarning('Please Connect to internet')
}

function refuseInput() {
  toasts.showError('Please Give valid input')
}
