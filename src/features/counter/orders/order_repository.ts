import { acceptedWrite } from '../../../common/api/accepted_write'
import { mainService, pos } from '../../../common/api/addresses'
import { ApiFailure, lateReply, missing, Refusal } from '../../../common/api/api_failure'
import { formOf, withQuery } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { KeptTokenClient } from '../../../common/api/kept_token_client'
import { knownFailures } from '../../../common/api/known_failures'
import { PosClient } from '../../../common/api/pos_client'
import { withValidToken } from '../../../common/api/with_valid_token'
import { type OrderDetail, readOrderDetail } from './order_detail'
import { type OrderRow, readOrderRow } from './order_row'

/** One page of the sales book, or all that a text finds; with neither, the whole book. */
type OrderQuery =
  | { offset: number; limit: number; payment_status?: 'paid' | 'due' | undefined; order_status: string }
  | { q?: string | undefined }

/** The orders as the back-end knows them. What fails reaches the caller; nothing is tried twice. */
export class OrderRepository {
  /**
   * Gives the new order's id, however it is written: an order that stands must not count as refused, also when the
   * owner has left meanwhile.
   */
  async place(form: FormData): Promise<string> {
    const reply = await PosClient.post(pos`orders`, undefined, form).catch(lateReply)
    const id = new JsonFields(reply).object('order', order => order.amount('id'))
    if (id !== undefined) return id
    acceptedWrite(reply)
    throw new ApiFailure(knownFailures.generic)
  }

  /** Puts the order in the form in the place of what stands there. Gives the back-end's message. */
  async change(orderId: string, form: FormData): Promise<string | undefined> {
    return acceptedWrite(await PosClient.put(pos`orders/${orderId}`, form)).text('message')
  }

  /** Without a customer, the order's own is removed. Gives the back-end's message. */
  async changeCustomer(orderId: string, customerId: string | undefined): Promise<string | undefined> {
    const form = customerId === undefined ? undefined : formOf({ customer_id: customerId })
    const reply = await PosClient.put(pos`orders/${orderId}/update-customer`, form)
    return acceptedWrite(reply).text('message')
  }

  async changeNote(orderId: string, note: string, customerId: string | undefined): Promise<void> {
    acceptedWrite(await PosClient.put(pos`orders/${orderId}`, formOf({ note, customer_id: customerId })))
  }

  /** In the back-end's own words, such as "Shipped". */
  async changeStatus(orderId: string, status: string): Promise<void> {
    acceptedWrite(await PosClient.post(pos`orders/${orderId}/update-status`, undefined, formOf({ status })))
  }

  /** `title` is what the back-end says of it. */
  async switchPaymentLink(linkId: number, status: 'active' | 'inactive') {
    const url = mainService`/v2/payment-links/${linkId}`
    return { title: acceptedWrite(await PosClient.post(url, undefined, formOf({ status }))).text('title') }
  }

  /** Gives the back-end's message. */
  async delete(orderId: string): Promise<string | undefined> {
    const reply = await withValidToken(() => KeptTokenClient.delete(pos`orders/${orderId}`))
    return acceptedWrite(reply).text('message')
  }

  async getDetails(orderId: string): Promise<OrderDetail> {
    const reply = new JsonFields(await PosClient.get(pos`orders/${orderId}`))
    return reply.object('order', readOrderDetail) ?? missing()
  }

  /** Nothing when the order is gone: its owner may have deleted it. */
  async findDetails(orderId: string): Promise<OrderDetail | undefined> {
    return this.getDetails(orderId).catch(error => {
      if (error instanceof Refusal) return undefined
      throw error
    })
  }

  async getList(salesChannelId: string, query: OrderQuery = {}): Promise<OrderRow[]> {
    const url = withQuery(pos`orders`, { ...query, sales_channel_id: salesChannelId })
    const reply = new JsonFields(await withValidToken(() => KeptTokenClient.get(url, true)))
    return reply.list('orders', readOrderRow) ?? missing()
  }

  /** What an order's status can be. */
  async getStatuses(): Promise<string[]> {
    const reply = new JsonFields(await PosClient.get(pos`filters`))
    return reply.object('filters', filters => filters.texts('statuses')) ?? missing()
  }
}
