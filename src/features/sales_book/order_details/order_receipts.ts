import { failureText } from '../../../common/api/api_failure'
import { LaunchUtils } from '../../../common/host/launch_utils'
import type { OneChange } from '../../../common/ui/one_change'
import { ToastUtils, tellFailure } from '../../../common/ui/toasts/toast_utils'
import type { OrderDetail } from '../../counter/orders/order_detail'
import { PosOrderApiRepository } from '../../counter/orders/pos_order_api_repository'
import { PosOrderManagementRepository } from '../../counter/orders/pos_order_management_repository'
import { hasWalletBalance, noBalanceText } from '../../counter/parts/wallet_balance'
import { ReceiptPrinting } from '../../counter/printer/receipt_printing'
import { orderReceipt } from './order_receipt'

const { showError, showSuccess, showWarning } = ToastUtils.instance

/** The ways of a placed order's receipt to the customer. */
export class OrderReceipts {
  readonly printing
  readonly #repository = new PosOrderManagementRepository()

  constructor(
    private readonly change: OneChange,
    private readonly order: () => OrderDetail | undefined,
  ) {
    this.printing = new ReceiptPrinting({
      receipt: partner => {
        const order = this.order()
        return order && orderReceipt(order, partner)
      },
      getPartnerProfile: () => new PosOrderApiRepository().getPartnerProfile(),
      printsByItself: false,
    })
  }

  dispose() {
    this.printing.dispose()
  }

  /** Says that it is done in the given words, else in the back-end's. */
  sendSms = async (doneText?: string) => {
    const hasBalance = await hasWalletBalance()
    if (hasBalance === false) showError(noBalanceText)
    if (!hasBalance || !this.#hasCustomer()) return
    const message = await this.change.make(() => this.#repository.orderSmsPostRequest(this.#orderId))
    if (message === undefined) return
    showSuccess(doneText ?? (message === true ? '' : message))
  }

  sendEmail = async () => {
    if (!this.#hasCustomer()) return
    const isSent = await this.change.make(
      () => this.#repository.orderEmailPostRequest(this.#orderId),
      error => {
        const text = failureText(error)
        showError(text === 'Email Not Found' ? 'দুঃখিত, এই কাস্টমারের ইমেইল দেয়া নেই!' : text)
      },
    )
    if (isSent) showSuccess('সফলভাবে ইমেইল পাঠানো হয়েছে!')
  }

  download = async () => {
    const reply = await this.change.make(() => this.#repository.orderInvoiceGenerate(this.#orderId))
    if (reply?.message) showSuccess(reply.message)
    openPage(reply?.invoice)
  }

  /** The receipt as it was when the log's entry was written. */
  downloadLogged = async (logId: number) => {
    const reply = await this.change.make(() => this.#repository.orderLogInvoiceRequest(this.#orderId, logId))
    openPage(reply?.link)
  }

  get #orderId() {
    return String(this.order()?.id)
  }

  #hasCustomer(): boolean {
    const hasCustomer = this.order()?.customer !== undefined
    if (!hasCustomer) showWarning('এই অর্ডারে কোন কাস্টমার নেই!')
    return hasCustomer
  }
}

function openPage(address: string | undefined) {
  if (address) LaunchUtils.openUrl(address).catch(tellFailure)
}
