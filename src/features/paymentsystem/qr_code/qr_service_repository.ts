import { partners } from '../../../common/api/addresses'
import { ApiClientPos } from '../../../common/api/api_client_pos'
import { ApiFailure } from '../../../common/api/api_failure'
import { JsonFields, JsonKindError } from '../../../common/api/json_fields'
import { real } from '../../../common/api/json_text'
import { type GatewayList, ownQrGateway, type Qr, readGatewayList, readQr } from './gateway_list'

const failed = 'কিছু একটা সমস্যা হয়েছে'

/** Payment by a code that a bank makes for one order. Every failure carries the text that the user is to see. */
export class QRServiceRepository {
  async getQRServiceListData(): Promise<GatewayList[]> {
    const gateways = await answer(ApiClientPos.get(partners`qr-payments/gateways`), reply =>
      reply.list('gateway_list', readGatewayList),
    )
    return [...gateways, ownQrGateway]
  }

  async generateQr(order: {
    orderId: string
    amount: number
    gateway: GatewayList
    customerId: string | undefined
  }): Promise<Qr> {
    const request = {
      type: 'pos_order',
      type_id: order.orderId,
      amount: real(order.amount),
      payment_method: order.gateway.method_name,
      payer_id: order.customerId,
      payer_type: 'pos_customer',
    }
    return answer(ApiClientPos.post(partners`qr-payments/generate-qr`, undefined, request), reply => {
      if (!reply.has('qr')) throw new JsonKindError('qr', 'there')
      return reply.object('qr', readQr)
    })
  }
}

/** An answer that only lacks what was asked for may say why. */
async function answer<Value>(
  request: Promise<unknown>,
  read: (reply: JsonFields) => Value | undefined,
): Promise<Value> {
  let message: string | undefined
  try {
    const reply = new JsonFields(await request)
    const value = read(reply)
    if (value !== undefined) return value
    message = reply.text('message')
  } catch (error) {
    console.error(error)
  }
  throw new ApiFailure(message || failed)
}
