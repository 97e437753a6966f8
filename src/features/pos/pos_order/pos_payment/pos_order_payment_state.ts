/*
 * Holds the signals behind the payment page, while the presenter reads the cart and decides where
 * a tap leads. Construction starts the presenter's reading of the cart, which comes back through
 * onNotifyChanges and fills in the sale and the received amount. Work that can wait for the drawn
 * page is left to start. A tap passes the typed text to the presenter, which answers through the
 * interface methods here.
 */
import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { NetworkChecker } from '../../../../common/api/network_checker'
import { NumberFormatterUtil } from '../../../../common/formats/number_formatter_util'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import type { PosOrderCustomer, PosOrderJourney } from '../../data_layer/order_journey/pos_order_journey'
import { isCustomerFixed } from '../common/is_customer_fixed'
import type { CustomerSectionEventInterface } from '../common/order_customer_section'
import type { PaymentOption } from './payment_option'
import { PosOrderPaymentPresenter, type PosOrderPaymentVI } from './pos_order_payment_presenter'

interface ShownSale {
  due: number
  customer: PosOrderCustomer | undefined
  isCustomerFixed: boolean
}

/** The payment of the sale in the cart. */
export class PosOrderPaymentState implements PosOrderPaymentVI, CustomerSectionEventInterface {
  /**
   * Undefined until the presenter has first reported the cart.
   */
  readonly sale = signal<ShownSale | undefined>(undefined)
  readonly received = signal('')
  readonly isOnline = signal(true)
  readonly hasEmiBadge = signal(false)
  readonly hasPaymentLink = signal(false)
  readonly presenter: PosOrderPaymentPresenter

  constructor(page: Handle) {
    this.presenter = new PosOrderPaymentPresenter(this, page)
    // Clears the cart's customer-update flag before the first notification; with the flag still
    // set, the received amount would stay empty.
    this.presenter.databaseInitialization()
  }

  /** To be called when the page has been drawn. */
  async start(): Promise<void> {
    this.presenter.checkDigitalPayment()
    this.presenter.paymentLandingEvent()
    // Taken as online until the check answers. This value is for display: the presenter checks the
    // network again at a tap.
    this.isOnline.value = await NetworkChecker.instance.check()
  }

  onNotifyChanges(cart: PosOrderJourney) {
    // The price is worked out from the stored cart, so that must be up to date before this call.
    // An edited order of 800 with 500 paid earlier has 300 due, which also becomes the suggested
    // received amount.
    const due = this.presenter.getUpdatedPrice()
    // A changed customer leaves what was typed.
    if (!cart.isCustomerUpdate) this.received.value = NumberFormatterUtil.currencyCalculationEn(due)
    this.sale.value = { due, customer: cart.customer, isCustomerFixed: isCustomerFixed(cart) }
  }

  paymentLinkVisible(isVisible: boolean) {
    this.hasPaymentLink.value = isVisible
  }

  webStoreBlockage() {
    void DialogHelper.ask(DialogEnum.offlineSaleBlocked)
  }

  /**
   * Reached when an instalment sale is tapped with less than 5000 due: 4999 brings the badge, 5000
   * goes on.
   */
  showEmiBadge() {
    this.hasEmiBadge.value = true
  }

  closeEmiBadge = () => {
    this.hasEmiBadge.value = false
  }

  onCustomerEventClick = (customer: PosOrderCustomer | undefined) => {
    void this.presenter.setCustomerData(customer)
  }

  pay(option: PaymentOption) {
    void this.presenter.onOptionClick(option, this.received.value)
  }
}
