import type { Handle } from '../../../app/page_stack'
import { LaunchUtils } from '../../../common/host/launch_utils'
import { PlatformConnection } from '../../../common/host/platform_connection'
import type { Loaded } from '../../../common/ui/loaded'
import { type TransactionDetails, TransactionRepository } from '../data/transaction_repository'
import { PaymentFailures } from '../parts/payment_failures'

/** One transaction: that of a row, or the one that a notification points at. */
export class TransactionDetailsState {
  /** Nothing to show when the host names none. */
  readonly details: Loaded<TransactionDetails | undefined>

  constructor(
    page: Handle,
    private transactionId: string | undefined,
  ) {
    this.details = new PaymentFailures(page).needed(() => this.#ask())
  }

  callCustomer = () => {
    const mobile = this.details.value.peek()?.contact_details?.mobile
    if (mobile) LaunchUtils.sendCall(mobile).catch(() => undefined)
  }

  async #ask() {
    this.transactionId ??= await idFromHost()
    return this.transactionId ? new TransactionRepository().getDetails(this.transactionId) : undefined
  }
}

async function idFromHost(): Promise<string | undefined> {
  const id = await new PlatformConnection().getData('get_account_transaction_id')
  return typeof id === 'string' ? id : undefined
}
