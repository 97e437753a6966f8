import type { Handle } from '../../../app/page_stack'
import { LaunchUtils } from '../../../common/host/launch_utils'
import { OneChange } from '../../../common/ui/one_change'
import { showFailure, toasts } from '../../../common/ui/toasts/toasts'
import type { Invoice } from '../orders/invoice_repository'

/** Requests a receipt and opens it in the browser, unless the owner has stopped waiting or left the page. */
export class InvoiceOpening {
  readonly #question = new OneChange({ isCancellable: true })

  constructor(private readonly page: Handle) {}

  async open(ask: () => Promise<Invoice>): Promise<void> {
    const invoice = await this.#question.run(ask)
    if (!invoice || !this.page.isOnTop) return
    if (invoice.message) toasts.showSuccess(invoice.message)
    if (invoice.address) LaunchUtils.openUrl(invoice.address).catch(showFailure)
  }
}
