import { AccountingClient } from '../../../common/api/accounting_client'
import { partners } from '../../../common/api/addresses'
import { formOf } from '../../../common/api/form_and_query'
import { paymentRequest } from '../payment_request'

export class MerchantDetailsRepository {
  /** Turns an activated gateway on or off. */
  async updatePaymentGatewayStatus(gatewayKey: string, gatewayId: string, isOn: boolean): Promise<void> {
    const form = formOf({ status: isOn ? '1' : '0', gateway_id: gatewayId })
    await paymentRequest(
      () => AccountingClient.post(partners`reseller-payment/update-status`, { key: gatewayKey }, form),
      reply => reply.int('code') === 200 || undefined,
    )
  }
}
