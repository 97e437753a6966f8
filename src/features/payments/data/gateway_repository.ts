import { AccountingClient, byCode } from '../../../common/api/accounting_client'
import { partners } from '../../../common/api/addresses'
import { throwMissing } from '../../../common/api/api_failure'
import { formOf } from '../../../common/api/form_and_query'
import type { JsonFields } from '../../../common/api/json_fields'
import { paymentChange, paymentRequest } from '../payment_request'
import { type GatewayDetails, readGatewayDetails } from './gateway_details'

export type PaymentServices = ReturnType<typeof readPaymentServices>
export type PaymentService = ReturnType<typeof readPaymentService>

/** Loads the gateways with their state for this owner, and turns them on and off. */
export class GatewayRepository {
  getServices(): Promise<PaymentServices> {
    const query = { completion: 1, banner: 1 }
    return paymentRequest(
      () => AccountingClient.get(partners`reseller-payment/payment-gateways`, query, byCode),
      reply => reply.object('data', readPaymentServices),
    )
  }

  /** The type, "pgw" or "qr", distinguishes two services of the same gateway. */
  getDetails(key: string, type: string): Promise<GatewayDetails> {
    return paymentRequest(
      () => AccountingClient.get(partners`reseller-payment/pgw-details`, { key, payment_type: type }),
      reply => reply.object('data', readGatewayDetails) ?? throwMissing(),
      'any',
    )
  }

  /** Turns an activated gateway on or off. */
  async turn(key: string, id: string, isOn: boolean): Promise<void> {
    const form = formOf({ status: isOn ? '1' : '0', gateway_id: id })
    await paymentChange(
      () => AccountingClient.post(partners`reseller-payment/update-status`, { key }, form),
      reply => reply.int('code'),
    )
  }
}

const readPaymentServices = (data: JsonFields) => ({
  list_banner: data.text('list_banner'),
  payment_gateway_list: data.list('payment_gateway_list', readPaymentService) ?? [],
})

const readPaymentService = (gateway: JsonFields) => ({
  id: gateway.int('id'),
  key: gateway.text('key') ?? '',
  name_bn: gateway.text('name_bn') ?? '',
  icon: gateway.text('icon'),
  type: gateway.text('type') ?? '',
  status: gateway.text('status'),
  /** The completed percentage of the application. */
  completion: gateway.real('completion') ?? 0,
})
