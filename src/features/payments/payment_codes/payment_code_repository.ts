import { partners } from '../../../common/api/addresses'
import { throwMissing } from '../../../common/api/api_failure'
import { real } from '../../../common/api/json_text'
import { PosClient } from '../../../common/api/pos_client'
import { paymentRequest } from '../payment_request'
import {
  type CodeGateway,
  ownCodeGateway,
  type PaymentCode,
  readCodeGateway,
  readPaymentCode,
} from './code_gateway'
import type { CodePayment } from './open_payment_code'

/** Requests payment codes. A reply that contains the requested data is a success, whatever its `code`. */
export class PaymentCodeRepository {
  async getGateways(): Promise<CodeGateway[]> {
    const gateways = await paymentRequest(
      () => PosClient.get(partners`qr-payments/gateways`),
      reply => reply.list('gateway_list', readCodeGateway),
      'any',
    )
    return [...gateways, ownCodeGateway]
  }

  makeCode({ orderId, amount, gateway, customer }: Omit<CodePayment, 'endSale'>): Promise<PaymentCode> {
    const body = {
      type: 'pos_order',
      type_id: orderId,
      amount: real(amount),
      payment_method: gateway.method_name,
      payer_id: customer.id,
      payer_type: 'pos_customer',
    }
    return paymentRequest(
      () => PosClient.postPatiently(partners`qr-payments/generate-qr`, body),
      reply => {
        if (!reply.has('qr')) throwMissing()
        return reply.object('qr', readPaymentCode)
      },
      'any',
    )
  }
}
