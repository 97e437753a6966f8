import type { Handle } from '../../../app/page_stack'
import { failureText } from '../../../common/api/api_failure'
import type { OneChange } from '../../../common/ui/one_change'
import { toasts } from '../../../common/ui/toasts/toasts'
import { InvoiceRepository } from '../../counter/orders/invoice_repository'
import type { OrderDetail } from '../../counter/orders/order_detail'
import { InvoiceOpening } from '../../counter/parts/invoice_opening'
import { assertSmsBalance } from '../../counter/parts/wallet_balance'
import { ReceiptPrinting } from '../../counter/printer/receipt_printing'
import { orderReceipt } from './order_receipt'

const { showError, showSuccess, showWarning } = toasts

/** Prints, sends and downloads the receipt of a placed order. */
export class ReceiptActions {
  readonly printing
  readonly #invoices = new InvoiceRepository()
  readonly #invoiceOpening

  constructor(
    page: Handle,
    private readonly change: OneChange,
    private readonly order: () => OrderDetail | undefined,
  ) {
    this.#invoiceOpening = new InvoiceOpening(page)
    this.printing = new ReceiptPrinting(page, {
      receipt: partner => {
        const order = this.order()
        return order && orderReceipt(order, partner)
      },
      printsAutomatically: false,
    })
  }

  /**
   * Sends the receipt by SMS. The success toast shows `doneText`, or the back-end's message if that is
   * undefined.
   */
  sendSms = async (doneText?: string) => {
    const sent = await this.change.run(async () => {
      if (!(await assertSmsBalance()) || !this.#hasCustomer()) return undefined
      return { message: await this.#invoices.sendSms(this.#orderId) }
    })
    if (typeof sent === 'object') showSuccess(doneText ?? sent.message ?? '')
  }

  sendEmail = async () => {
    if (!this.#hasCustomer()) return
    const isSent = await this.change.run(
      () => this.#invoices.sendEmail(this.#orderId),
      error => {
        const text = failureText(error)
        showError(text === 'Email Not Found' ? 'দুঃখিত, এই কাস্টমারের ইমেইল দেয়া নেই!' : text)
      },
    )
    if (isSent) showSuccess('সফলভাবে ইমেইল পাঠানো হয়েছে!')
  }

  download = () => this.#invoiceOpening.open(() => this.#invoices.draw(this.#orderId))

  /** Downloads the receipt as it was when the log entry was written. */
  downloadLogged = (logId: number) =>
    this.#invoiceOpening.open(() => this.#invoices.getLogged(this.#orderId, logId))

  get #orderId() {
    return String(this.order()?.id)
  }

  #hasCustomer(): boolean {
    const hasCustomer = this.order()?.customer !== undefined
    if (!hasCustomer) showWarning('এই অর্ডারে কোন কাস্টমার নেই!')
    return hasCustomer
  }
}
