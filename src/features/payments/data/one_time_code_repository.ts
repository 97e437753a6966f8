import { mainService, partners } from '../../../common/api/addresses'
import { throwMissing } from '../../../common/api/api_failure'
import { PosClient } from '../../../common/api/pos_client'
import { paymentRequest } from '../payment_request'

/** Requests the code with which the owner confirms an application to the bank. */
export class OneTimeCodeRepository {
  /** Resolves with the number that receives the code. The back-end requires the second slash in this path. */
  getMobileNumber(): Promise<string> {
    return paymentRequest(
      () => PosClient.get(mainService`/v1/partners/mobile`),
      reply => reply.text('mobile'),
      'any',
    )
  }

  /** Has the bank send a code, and resolves with the code's reference. */
  requestCode(): Promise<string> {
    return paymentRequest(
      () => PosClient.postPatiently(partners`mtb-send-otp`),
      reply => reply.object('data', data => data.text('ReferenceNum') ?? throwMissing()),
      'any',
    )
  }
}
