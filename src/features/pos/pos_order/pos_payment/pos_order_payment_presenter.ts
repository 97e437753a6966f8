import Big from 'big.js'
import { openScreen } from '../../../../app/open_screen'
import { type Handle, pageStack } from '../../../../app/page_stack'
import { NetworkChecker } from '../../../../common/api/network_checker'
import { StringExtension } from '../../../../common/formats/all_extension'
import { NumberFormatterUtil } from '../../../../common/formats/number_formatter_util'
import { PlatformConnection } from '../../../../common/host/platform_connection'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { ownQrGateway } from '../../../paymentsystem/qr_code/gateway_list'
import { QRBottomSheet } from '../../../paymentsystem/qr_code/qr_bottom_sheet'
import { PosOrderDbRepository } from '../../data_layer/order_journey/pos_order_db_repository'
import type { PosOrderCustomer, PosOrderJourney } from '../../data_layer/order_journey/pos_order_journey'
import { SettingsPreferenceRepository } from '../../data_layer/settings/settings_preference_repository'
import { WebStoreRepository } from '../../data_layer/web_store/web_store_repository'
import { pickCustomer } from '../common/pick_customer'
import { OrderPlacement, type Payment } from './order_placement'
import { posPaymentEvents } from './payment_events'
import { PaymentOption } from './payment_option'

export interface PosOrderPaymentVI {
  onNotifyChanges(cart: PosOrderJourney): void
  /** Whether the host can send payment links. Every way to pay stays on offer all the same. */
  paymentLinkVisible(isVisible: boolean): void
  webStoreBlockage(): void
  showEmiBadge(): void
}

/** Taka from which on an instalment sale is possible. */
const emiMinimum = 5000

/** Leads from a tap on a way to pay to the payment that the order is placed with. */
export class PosOrderPaymentPresenter {
  readonly #cart = new PosOrderDbRepository()
  readonly #host = new PlatformConnection()
  readonly #placement: OrderPlacement
  #lastTap = 0

  constructor(
    private readonly view: PosOrderPaymentVI,
    private readonly page: Handle,
  ) {
    this.#placement = new OrderPlacement(page)
  }

  async databaseInitialization(): Promise<void> {
    await this.#cart.updateCustomerUpdate(false)
    this.notifyWithUpdatedData()
  }

  async checkDigitalPayment(): Promise<void> {
    this.view.paymentLinkVisible((await this.#host.checkPaymentLinkAvailability()) === 1)
  }

  paymentLandingEvent() {
    const { customer } = this.#cart.getUpdatedInfo()
    posPaymentEvents('view_bill_collection', { has_customer: customer ? '1' : '0' })
  }

  notifyWithUpdatedData() {
    this.view.onNotifyChanges(this.#cart.getUpdatedInfo())
  }

  /** What is due now; of an edited order, what was paid before is no longer due. */
  getUpdatedPrice(): number {
    const { totalAmount = 0, isOrderUpdate, previousPaidAmount = 0 } = this.#cart.getUpdatedInfo()
    const paidBefore = isOrderUpdate ? previousPaidAmount : 0
    return NumberFormatterUtil.doubleRoundUp(new Big(totalAmount).minus(paidBefore).toNumber())
  }

  async setCustomerData(customer: PosOrderCustomer | undefined): Promise<void> {
    await this.#cart.updateCustomerUpdate(true)
    await this.#cart.setCustomerInfo(customer)
    this.notifyWithUpdatedData()
  }

  /**
   * A tap on a way to pay, with the amount as it was typed. It overtakes an earlier tap that still waits for the host
   * or for the phone, and comes to nothing once that one has led on.
   */
  async onOptionClick(option: PaymentOption, receivedText: string): Promise<void> {
    this.#lastTap += 1
    const tap = this.#lastTap
    const isOvertaken = () => tap !== this.#lastTap || pageStack.top.peek() !== this.page

    if (option === PaymentOption.emi && this.getUpdatedPrice() < emiMinimum) return this.view.showEmiBadge()
    if (option === PaymentOption.emi || option === PaymentOption.digital) {
      const state = await this.#host.getDigitalAccess(
        option === PaymentOption.emi ? 'emi_access' : 'digital_access',
      )
      if (isOvertaken()) return
      if (state === undefined) return refuseInput()
      if (this.hasNavigationForDigitalPayment(state)) return
    }
    const received = StringExtension.toDouble(receivedText.replaceAll(',', ''))
    if (received === undefined) return refuseInput()
    const isOnline = await NetworkChecker.instance.check()
    const isBlocked = !isOnline && (await this.getWebStoreSettingsFetch())
    if (isOvertaken()) return
    if (isBlocked) return this.view.webStoreBlockage()
    if (!isOnline && option !== PaymentOption.cash) return tellOffline()
    await this.setPaymentNavigation(option, received)
  }

  /** True when the shop can't take digital payments yet: it has been led to where that is set up. */
  hasNavigationForDigitalPayment(state: string): boolean {
    if (state === 'Not verified') openScreen('ScreenDigitalSalesStart')
    else if (state === 'Inactive') openScreen('ScreenPaymentServiceList', { isConfigure: false })
    else return false
    return true
  }

  /** A published online store sells from the same shelf, so that nothing may be sold there unseen. */
  async getWebStoreSettingsFetch(): Promise<boolean> {
    const settings = await new WebStoreRepository().getWebStoreSettingsFetch()
    return settings?.isWebstorePublished === 1
  }

  async setPaymentNavigation(option: PaymentOption, received: number): Promise<void> {
    const due = this.getUpdatedPrice()
    switch (option) {
      case PaymentOption.cash: {
        const payment: Payment = { amount: received, method: 'cod' }
        return due > received ? this.checkCustomerInfo(payment) : this.#placement.placePosOrder(payment)
      }
      case PaymentOption.dueBook: {
        // What was typed goes on the book.
        const paid = Math.max(0, new Big(due).minus(received).toNumber())
        return this.checkCustomerInfo({ amount: paid, method: 'cod' })
      }
      case PaymentOption.digital:
        return this.checkCustomerInfo({ amount: received, method: 'payment_link' })
      case PaymentOption.emi:
        return this.checkCustomerInfo({ amount: received, method: 'emi' })
      case PaymentOption.qr:
        return this.navigateToQRCodeSetPage(received)
    }
  }

  /** These payments need someone who owes or pays: without a customer, one is picked first. */
  async checkCustomerInfo(payment: Payment): Promise<void> {
    if (!this.#cart.getCustomerInfo()) {
      const customer = await pickCustomer()
      if (!customer) return
      await this.setCustomerData(customer)
    }
    await this.#placement.placePosOrder(payment)
  }

  async navigateToQRCodeSetPage(amount: number): Promise<void> {
    const gateway = await QRBottomSheet.qrItemList()
    if (!gateway) return
    if (gateway.asset !== ownQrGateway.asset) {
      return this.checkCustomerInfo({ amount, method: 'qr_payment', gateway })
    }
    const hasCode =
      (await this.getHasQrCode()) || (await openScreen('QRCodeSliderView', { isFromPayment: true }).result)
    if (hasCode) await this.navigateToQRCodeViewPage(amount)
  }

  /** Whether the shop has uploaded the code of its own wallet. */
  async getHasQrCode(): Promise<boolean> {
    return (await new SettingsPreferenceRepository().getPosSetting())?.has_qr_code === 1
  }

  async navigateToQRCodeViewPage(amount: number): Promise<void> {
    const isPaid = await openScreen('QRCodeView', { amount }).result
    if (isPaid) await this.#placement.placePosOrder({ amount, method: 'qr_code' })
  }
}

function tellOffline() {
  ToastUtils.instance.showWarning('Please Connect to internet')
}

function refuseInput() {
  ToastUtils.instance.showError('Please Give valid input')
}
