import type { Handle } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { PlatformConnection } from '../../../common/host/platform_connection'
import type { Loaded } from '../../../common/ui/loaded'
import { type TransactionDetails, TransactionRepository } from '../data/transaction_repository'
import { PaymentFailures } from '../parts/payment_failures'
import { paymentFailure } from '../payment_request'

/** One transaction: that of a row, or the one that a notification points at. */
export class TransactionDetailsState {
  readonly details: Loaded<TransactionDetails>

  constructor(page: Handle, transactionId: string | undefined) {
    const ask = async () => new TransactionRepository().getDetails(transactionId ?? (await idFromHost()))
    this.details = new PaymentFailures(page).needed(ask)
  }
}

async function idFromHost(): Promise<string> {
  const id = await new PlatformConnection().getData('get_account_transaction_id')
  if (typeof id !== 'string') throw new ApiFailure(paymentFailure)
  return id
}
