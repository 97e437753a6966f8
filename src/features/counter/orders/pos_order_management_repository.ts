import { acceptedWrite } from '../../../common/api/accepted_write'
import { mainService, pos } from '../../../common/api/addresses'
import { missing } from '../../../common/api/api_failure'
import { formOf, withQuery } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { KeptTokenClient } from '../../../common/api/kept_token_client'
import { PosClient } from '../../../common/api/pos_client'
import { withValidToken } from '../../../common/api/with_valid_token'
import { type OrderDetail, readPosOrderDetailsResponse } from './order_detail'
import { type OrderList, readPosOrderListResponse } from './order_list'
import {
  type OrderInvoiceResponse,
  type OrderLogInvoiceResponse,
  type OrderLogs,
  type PaymentLinkStateResponse,
  readOrderInvoiceResponse,
  readOrderLogInvoiceResponse,
  readOrderLogResponse,
  readOrderStatusListResponse,
  readPaymentLinkStateResponse,
} from './order_replies'

/** One page of the sales book, or all that a text finds; with neither, the whole book. */
type OrderQuery =
  | { offset: number; limit: number; payment_status?: 'paid' | 'due' | undefined; order_status: string }
  | { q?: string | undefined }

/** The back-end's side of orders that have been placed. What fails reaches the caller. */
export class PosOrderManagementRepository {
  async getPosOrderList(salesChannelId: string, query: OrderQuery = {}): Promise<OrderList[]> {
    const url = withQuery(pos`orders`, { ...query, sales_channel_id: salesChannelId })
    const reply = new JsonFields(await withValidToken(() => KeptTokenClient.get(url, true)))
    return readPosOrderListResponse(reply).orders ?? missing()
  }

  async getOrderDetails(orderId: string): Promise<OrderDetail> {
    const reply = new JsonFields(await PosClient.get(pos`orders/${orderId}`))
    return readPosOrderDetailsResponse(reply).order ?? missing()
  }

  /** Gives the back-end's message. */
  async deleteOrder(orderId: string): Promise<string | undefined> {
    const reply = await withValidToken(() => KeptTokenClient.delete(pos`orders/${orderId}`))
    return acceptedWrite(reply).text('message')
  }

  async orderNoteRequest(orderId: string, note: string, customerId: string | undefined): Promise<void> {
    acceptedWrite(await PosClient.put(pos`orders/${orderId}`, formOf({ note, customer_id: customerId })))
  }

  /** In the back-end's own words, such as "Shipped". */
  async orderStatusUpdateRequest(orderId: string, status: string): Promise<void> {
    acceptedWrite(await PosClient.post(pos`orders/${orderId}/update-status`, undefined, formOf({ status })))
  }

  async paymentLinkStateChangeRequest(
    linkId: number,
    status: 'active' | 'inactive',
  ): Promise<PaymentLinkStateResponse> {
    const reply = await PosClient.post(
      mainService`/v2/payment-links/${linkId}`,
      undefined,
      formOf({ status }),
    )
    return readPaymentLinkStateResponse(acceptedWrite(reply))
  }

  /** What an order's status can be. */
  async orderStatusListRequest(): Promise<string[]> {
    const reply = readOrderStatusListResponse(new JsonFields(await PosClient.get(pos`filters`)))
    return reply.filters?.statuses ?? missing()
  }

  async orderLogRequest(orderId: string): Promise<OrderLogs[]> {
    const reply = new JsonFields(await PosClient.get(pos`orders/${orderId}/logs`))
    return readOrderLogResponse(reply).logs ?? []
  }

  async orderLogInvoiceRequest(orderId: string, logId: number): Promise<OrderLogInvoiceResponse> {
    const reply = await PosClient.get(pos`orders/${orderId}/logs/${logId}/invoice`)
    return readOrderLogInvoiceResponse(new JsonFields(reply))
  }

  /** The address of the order's invoice, which the back-end draws anew. */
  async orderInvoiceGenerate(orderId: string): Promise<OrderInvoiceResponse> {
    const reply = await PosClient.get(pos`orders/${orderId}/generate-invoice`)
    return readOrderInvoiceResponse(new JsonFields(reply))
  }

  /** Gives the back-end's message. */
  async orderSmsPostRequest(orderId: string): Promise<string | undefined> {
    return acceptedWrite(await PosClient.post(pos`orders/${orderId}/send-sms`)).text('message')
  }

  async orderEmailPostRequest(orderId: string): Promise<void> {
    acceptedWrite(await PosClient.post(pos`orders/${orderId}/send-email`))
  }
}
