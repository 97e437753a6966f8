import type { Handle } from '../../../app/page_stack'
import { BasicProgressDialog } from '../../../common/ui/dialogs/basic_progress_dialog'
import type { Loaded } from '../../../common/ui/loaded'
import type { MerchantDetails } from '../data/merchant_details'
import { PaymentServiceListRepo } from '../data/payment_service_list_repo'
import { PaymentFailures } from '../parts/payment_failures'

/** The merchant's account at the bank of the QR service. A notification brings no details: they are asked for. */
export class MtbDetailsState {
  readonly details: Loaded<MerchantDetails>

  constructor(page: Handle, given: MerchantDetails | undefined) {
    const ask = () => new PaymentServiceListRepo().getMerchantDetails('mtb', 'qr')
    this.details = new PaymentFailures(page).needed(
      async () => given ?? (await new BasicProgressDialog().during(ask)),
    )
  }
}
