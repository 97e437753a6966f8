import { mainService, partners } from '../../../common/api/addresses'
import { missing } from '../../../common/api/api_failure'
import { PosClient } from '../../../common/api/pos_client'
import { paymentRequest } from '../payment_request'

/** The code by which the bank makes sure that the merchant himself applies. */
export class OneTimeCodeRepository {
  /** The number to which the code goes. The back-end knows this path with a second slash. */
  getMobileNumber(): Promise<string> {
    return paymentRequest(
      () => PosClient.get(mainService`/v1/partners/mobile`),
      reply => reply.text('mobile'),
      'any',
    )
  }

  /** Has a code sent. Gives the reference that belongs to it. */
  requestCode(): Promise<string> {
    return paymentRequest(
      () => PosClient.post(partners`mtb-send-otp`),
      reply => reply.object('data', data => data.text('ReferenceNum') ?? missing()),
      'any',
    )
  }
}
