import type { Handle } from '../../../app/page_stack'
import type { Loaded } from '../../../common/ui/loaded'
import type { GatewayDetails } from '../data/gateway_details'
import { GatewayRepository } from '../data/gateway_repository'
import { PaymentFailures } from '../parts/payment_failures'

/**
 * The state of the page with the owner's account at the bank of the QR service. Loads the details if none are
 * passed.
 */
export class BankAccountState {
  readonly details: Loaded<GatewayDetails>

  constructor(page: Handle, given: GatewayDetails | undefined) {
    const ask = () => new GatewayRepository().getDetails('mtb', 'qr')
    this.details = new PaymentFailures(page).loaded(async () => given ?? (await ask()))
  }
}
