import { failureText } from '../../../common/api/api_failure'
import { LaunchUtils } from '../../../common/host/launch_utils'
import type { OneChange } from '../../../common/ui/one_change'
import { ToastUtils, tellFailure } from '../../../common/ui/toasts/toast_utils'
import { getPartnerProfile } from '../../counter/cart/partner'
import { InvoiceRepository } from '../../counter/orders/invoice_repository'
import type { OrderDetail } from '../../counter/orders/order_detail'
import { hasWalletBalance, noBalanceText } from '../../counter/parts/wallet_balance'
import { ReceiptPrinting } from '../../counter/printer/receipt_printing'
import { orderReceipt } from './order_receipt'

const { showError, showSuccess, showWarning } = ToastUtils.instance

/** The ways of a placed order's receipt to the customer. */
export class OrderReceipts {
  readonly printing
  readonly #invoices = new InvoiceRepository()

  constructor(
    private readonly change: OneChange,
    private readonly order: () => OrderDetail | undefined,
  ) {
    this.printing = new ReceiptPrinting({
      receipt: partner => {
        const order = this.order()
        return order && orderReceipt(order, partner)
      },
      getPartnerProfile: getPartnerProfile,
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
    const message = await this.change.make(() => this.#invoices.sendSms(this.#orderId))
    if (message === undefined) return
    showSuccess(doneText ?? (message === true ? '' : message))
  }

  sendEmail = async () => {
    if (!this.#hasCustomer()) return
    const isSent = await this.change.make(
      () => this.#invoices.sendEmail(this.#orderId),
      error => {
        const text = failureText(error)
        showError(text === 'Email Not Found' ? 'দুঃখিত, এই কাস্টমারের ইমেইল দেয়া নেই!' : text)
      },
    )
    if (isSent) showSuccess('সফলভাবে ইমেইল পাঠানো হয়েছে!')
  }

  download = async () => {
    const reply = await this.change.make(() => this.#invoices.draw(this.#orderId))
    if (reply?.message) showSuccess(reply.message)
    openPage(reply?.invoice)
  }

  /** The receipt as it was when the log's entry was written. */
  downloadLogged = async (logId: number) => {
    const reply = await this.change.make(() => this.#invoices.getLogged(this.#orderId, logId))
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
