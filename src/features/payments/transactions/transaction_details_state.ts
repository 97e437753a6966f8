import type { Handle } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { PlatformConnection } from '../../../common/host/platform_connection'
import type { Loaded } from '../../../common/ui/loaded'
import { type TransactionDetails, TransactionRepository } from '../data/transaction_repository'
import { PaymentFailures } from '../parts/payment_failures'
import { paymentFailure } from '../payment_request'

/**
 * The state of the page with the details of a transaction. After a tap on a notification, only the host knows
 * the transaction's id.
 */
export class TransactionDetailsState {
  readonly details: Loaded<TransactionDetails>

  constructor(page: Handle, transactionId: string | undefined) {
    const ask = async () => new TransactionRepository().getDetails(transactionId ?? (await idFromHost()))
    this.details = new PaymentFailures(page).loaded(ask)
  }
}

async function idFromHost(): Promise<string> {
  const id = await new PlatformConnection().getData('get_account_transaction_id')
  if (typeof id !== 'string') throw new ApiFailure(paymentFailure)
  return id
}
