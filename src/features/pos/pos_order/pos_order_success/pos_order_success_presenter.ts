import { ApiFailure, failureText } from '../../../../common/api/api_failure'
import { NetworkChecker } from '../../../../common/api/network_checker'
import { StringExtension } from '../../../../common/formats/all_extension'
import { Constants } from '../../../../common/formats/constants'
import { NumberFormatterUtil } from '../../../../common/formats/number_formatter_util'
import { LaunchUtils } from '../../../../common/host/launch_utils'
import { PlatformConnection } from '../../../../common/host/platform_connection'
import { BasicProgressDialog } from '../../../../common/ui/dialogs/basic_progress_dialog'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { OfflineOrderDbRepository } from '../../data_layer/order_journey/offline_order_db_repository'
import { PosOrderApiRepository } from '../../data_layer/order_journey/pos_order_api_repository'
import { PosOrderDbRepository } from '../../data_layer/order_journey/pos_order_db_repository'
import type { PosOrderCustomer, PosOrderJourney } from '../../data_layer/order_journey/pos_order_journey'
import { PosOrderManagementRepository } from '../../data_layer/order_management/pos_order_management_repository'
import { pickCustomer } from '../common/pick_customer'
import { navigateToHistory, navigateToNewSale, navigateToOrderDetails } from './leave_sale'

const { showError, showSuccess, showWarning } = ToastUtils.instance
const { doubleRoundUp } = NumberFormatterUtil

/** What can still be done with a finished sale, and the ways out of it. */
export class PosOrderSuccessPresenter {
  readonly #cart = new PosOrderDbRepository()
  readonly #repository = new PosOrderApiRepository()
  readonly #orders = new PosOrderManagementRepository()
  #isLeaving = false
  /** The finished sale. */
  posOrderJourney = this.#cart.getUpdatedInfo()

  constructor(
    private readonly view: { onNotifyChanges(cart: PosOrderJourney): void },
    private readonly waitingSaleKey: number | undefined,
  ) {}

  /** What was charged: of an edited order, what came on top or what was given back. */
  getUpdatedPrice(): number {
    const { totalAmount = 0, isOrderUpdate, paidAmount = 0, previousPaidAmount = 0 } = this.posOrderJourney
    if (!isOrderUpdate) return doubleRoundUp(totalAmount)
    return doubleRoundUp(paidAmount < 0 ? -paidAmount : totalAmount - previousPaidAmount)
  }

  async getOrderInvoiceGenerate(): Promise<void> {
    const orderId = this.#placedOrderId()
    if (!orderId) return
    let address: string | undefined
    await this.#request(async () => {
      const { message, invoice } = await this.#orders.orderInvoiceGenerate(orderId)
      address = invoice
      return message
    })
    if (address) await openPage(address)
  }

  /** Sends the receipt to the customer; without one, somebody is picked first. */
  async checkCustomerAvailable(way: 'sms' | 'email'): Promise<void> {
    const orderId = this.#placedOrderId()
    if (!orderId) return
    if (!(await NetworkChecker.instance.check())) {
      return showError('Please Check Your Internet To Access this Feature')
    }
    if (!this.posOrderJourney.customer) {
      const customer = await pickCustomer()
      if (!customer || !(await this.setCustomerData(customer))) return
    }
    await this.#request(() =>
      way === 'sms' ? this.getOrderSmsRequest(orderId) : this.getOrderEmailRequest(orderId),
    )
  }

  async getOrderSmsRequest(orderId: string): Promise<string> {
    if (!(await this.hasWalletBalance())) throw new ApiFailure('দুঃখিত, এসএমএস পাঠানোর জন্য পর্যাপ্ত ব্যালান্স নেই!')
    await this.#orders.orderSmsPostRequest(orderId)
    return 'সফলভাবে এসএমএস রিকুয়েস্ট সম্পন্ন হয়েছে!'
  }

  async getOrderEmailRequest(orderId: string): Promise<string> {
    await this.#orders.orderEmailPostRequest(orderId)
    return 'সফলভাবে ইমেইল পাঠানো হয়েছে!'
  }

  /** One taka is not enough for an SMS. */
  async hasWalletBalance(): Promise<boolean> {
    const balance = await new PlatformConnection().getData('get_wallet_balance')
    return (StringExtension.toDouble(String(balance)) ?? 0) > 1
  }

  /** Changes the customer here and on the order; false when the order still has its former one. */
  async setCustomerData(customer: PosOrderCustomer | undefined): Promise<boolean> {
    this.posOrderJourney = await this.#cart.setCustomerInfo(customer)
    this.view.onNotifyChanges(this.posOrderJourney)
    const { orderId } = this.posOrderJourney
    return this.#request(() =>
      orderId ? this.#repository.putCustomerInfo(orderId, customer?.id) : this.setCustomerInfoOffline(),
    )
  }

  /** The sale still waits on this phone, unless it has been sent meanwhile. */
  async setCustomerInfoOffline(): Promise<string> {
    const { waitingSaleKey: key, posOrderJourney: sale } = this
    const isChanged =
      key !== undefined && (await new OfflineOrderDbRepository().replaceOfflineData(key, sale))
    if (!isChanged) throw new ApiFailure(Constants.genericError)
    return 'Successful'
  }

  /** Where receipt printers are sold. */
  goToPrinterShop = () => openPage(import.meta.env.VITE_PRINTER_SHOP_URL)

  navigateToNewSale = () => this.#leave(navigateToNewSale)
  navigateToHistory = () => this.#leave(navigateToHistory)
  backPressNavigation = () =>
    this.#leave(this.posOrderJourney.isOrderUpdate ? navigateToOrderDetails : navigateToNewSale)

  /** Once: a second tap would clear the cart of the next sale. */
  async #leave(exit: () => Promise<void>) {
    if (this.#isLeaving) return
    this.#isLeaving = true
    await exit()
  }

  /** A sale that waits for a network has no id yet, so that nothing can be asked about it. */
  #placedOrderId(): string | undefined {
    const { orderId } = this.posOrderJourney
    if (!orderId) showWarning(Constants.saleWaits)
    return orderId
  }

  /** Runs behind the progress dialog, then says what came of it. False when it failed. */
  async #request(work: () => Promise<string | undefined>): Promise<boolean> {
    // One for each request: the host may never answer an earlier one.
    const progressDialog = new BasicProgressDialog()
    await progressDialog.onStartShowing()
    try {
      const message = await work()
      await progressDialog.onStopLoading()
      if (message) showSuccess(message)
      return true
    } catch (error) {
      await progressDialog.onStopLoading()
      showError(failureText(error))
      return false
    }
  }
}

async function openPage(address: string): Promise<void> {
  try {
    await LaunchUtils.openUrl(address)
  } catch (error) {
    showError(failureText(error))
  }
}
