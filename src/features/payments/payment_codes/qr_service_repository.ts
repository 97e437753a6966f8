import { partners } from '../../../common/api/addresses'
import { missing } from '../../../common/api/api_failure'
import { real } from '../../../common/api/json_text'
import { PosClient } from '../../../common/api/pos_client'
import { paymentRequest } from '../payment_request'
import { type GatewayList, ownQrGateway, type Qr, readGatewayList, readQr } from './gateway_list'

/** Payment by a code that a bank makes for one order. */
export class QRServiceRepository {
  async getQRServiceListData(): Promise<GatewayList[]> {
    const gateways = await paymentRequest(
      () => PosClient.get(partners`qr-payments/gateways`),
      reply => reply.list('gateway_list', readGatewayList),
    )
    return [...gateways, ownQrGateway]
  }

  generateQr(order: {
    orderId: string
    amount: number
    gateway: GatewayList
    customerId: string | undefined
  }): Promise<Qr> {
    const body = {
      type: 'pos_order',
      type_id: order.orderId,
      amount: real(order.amount),
      payment_method: order.gateway.method_name,
      payer_id: order.customerId,
      payer_type: 'pos_customer',
    }
    return paymentRequest(
      () => PosClient.post(partners`qr-payments/generate-qr`, undefined, body),
      reply => {
        if (!reply.has('qr')) missing()
        return reply.object('qr', readQr)
      },
    )
  }
}
