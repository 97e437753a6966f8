/*
 * Sends the requests that concern a single order, each addressed by the order's id. The two reads
 * hand their reply to a reader and return the result; the two sends return nothing and leave the
 * judgement of the reply to `acceptedWrite`. No method catches errors.
 */
import { acceptedWrite } from '../../../../common/api/accepted_write'
import { pos } from '../../../../common/api/addresses'
import { ApiClientPos } from '../../../../common/api/api_client_pos'
import { ApiFailure } from '../../../../common/api/api_failure'
import { JsonFields } from '../../../../common/api/json_fields'
import { Constants } from '../../../../common/formats/constants'
import { type OrderDetail, readPosOrderDetailsResponse } from './order_detail'
import { type OrderInvoiceResponse, readOrderInvoiceResponse } from './order_replies'

/** The back-end's side of orders that have been placed. What fails reaches the caller. */
export class PosOrderManagementRepository {
  async getOrderDetails(orderId: string): Promise<OrderDetail> {
    const reply = new JsonFields(await ApiClientPos.get(pos`orders/${orderId}`))
    const { order } = readPosOrderDetailsResponse(reply)
    // A reply can be readable and still hold no order. Throwing here lets callers rely on getting
    // one.
    if (!order) throw new ApiFailure(Constants.genericError)
    return order
  }

  /** The address of the order's invoice, which the back-end draws anew. */
  async orderInvoiceGenerate(orderId: string): Promise<OrderInvoiceResponse> {
    // The reply is returned as read, without a check that it holds an invoice, unlike the order's
    // details above.
    const reply = await ApiClientPos.get(pos`orders/${orderId}/generate-invoice`)
    return readOrderInvoiceResponse(new JsonFields(reply))
  }

  async orderSmsPostRequest(orderId: string): Promise<void> {
    acceptedWrite(await ApiClientPos.post(pos`orders/${orderId}/send-sms`))
  }

  async orderEmailPostRequest(orderId: string): Promise<void> {
    acceptedWrite(await ApiClientPos.post(pos`orders/${orderId}/send-email`))
  }
}
