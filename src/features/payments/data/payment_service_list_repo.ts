import { AccountingClient, byCode } from '../../../common/api/accounting_client'
import { partners } from '../../../common/api/addresses'
import { missing } from '../../../common/api/api_failure'
import type { JsonFields } from '../../../common/api/json_fields'
import { paymentRequest } from '../payment_request'
import { type MerchantDetails, readMerchantDetails } from './merchant_details'

export type PaymentServices = ReturnType<typeof readPaymentServices>
export type PaymentGatewayList = ReturnType<typeof readPaymentGatewayList>

/** The gateways with their state for this merchant. */
export class PaymentServiceListRepo {
  getServiceListData(): Promise<PaymentServices> {
    const query = { completion: 1, banner: 1 }
    return paymentRequest(
      () => AccountingClient.get(partners`reseller-payment/payment-gateways`, query, byCode),
      reply => reply.object('data', readPaymentServices),
    )
  }

  /** The type tells two services of one gateway apart: "pgw" or "qr". */
  getMerchantDetails(key: string, type: string): Promise<MerchantDetails> {
    return paymentRequest(
      () => AccountingClient.get(partners`reseller-payment/pgw-details`, { key, payment_type: type }),
      reply => reply.object('data', readMerchantDetails) ?? missing(),
      'any',
    )
  }
}

const readPaymentServices = (data: JsonFields) => ({
  list_banner: data.text('list_banner'),
  payment_gateway_list: data.list('payment_gateway_list', readPaymentGatewayList) ?? [],
})

const readPaymentGatewayList = (gateway: JsonFields) => ({
  id: gateway.int('id'),
  key: gateway.text('key') ?? '',
  name_bn: gateway.text('name_bn') ?? '',
  icon: gateway.text('icon'),
  type: gateway.text('type') ?? '',
  status: gateway.text('status'),
  /** How much of the application is filled in, in per cent. */
  completion: gateway.real('completion') ?? 0,
})
