import { mainService, pos } from '../../../common/api/addresses'
import { ApiFailure, lateReply, Refusal, throwMissing } from '../../../common/api/api_failure'
import { formOf, withQuery } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { knownFailures } from '../../../common/api/known_failures'
import { PosClient } from '../../../common/api/pos_client'
import { requireAccepted } from '../../../common/api/require_accepted'
import { StoredTokenClient } from '../../../common/api/stored_token_client'
import { withValidToken } from '../../../common/api/with_valid_token'
import { type OrderDetail, readOrderDetail } from './order_detail'
import { type OrderRow, readOrderRow } from './order_row'

/** A page of the sales book, or all orders that match the text `q`. If empty, all orders. */
type OrderQuery =
  | { offset: number; limit: number; payment_status?: 'paid' | 'due' | undefined; order_status: string }
  | { q?: string | undefined }

/** Requests for placed orders. Failures are thrown, and nothing is retried. */
export class OrderRepository {
  /**
   * Places an order and returns its id. Accepts the id as a number or text, and also after the owner has
   * left: an order that was placed must not count as refused. `isPatient` is for an order that locks no page,
   * see `PosClient.postPatiently`.
   */
  async place(form: FormData, isPatient = false): Promise<string> {
    const url = pos`orders`
    const sent = isPatient ? PosClient.postPatiently(url, form) : PosClient.post(url, undefined, form)
    const reply = await sent.catch(lateReply)
    const id = new JsonFields(reply).object('order', order => order.amount('id'))
    if (id !== undefined) return id
    requireAccepted(reply)
    throw new ApiFailure(knownFailures.generic)
  }

  /** Replaces the order with the one in the form. Returns the back-end's message. */
  async change(orderId: string, form: FormData): Promise<string | undefined> {
    return requireAccepted(await PosClient.put(pos`orders/${orderId}`, form)).text('message')
  }

  /** Changes the customer, or removes the customer without a `customerId`. Returns the back-end's message. */
  async changeCustomer(orderId: string, customerId: string | undefined): Promise<string | undefined> {
    const form = customerId === undefined ? undefined : formOf({ customer_id: customerId })
    const reply = await PosClient.put(pos`orders/${orderId}/update-customer`, form)
    return requireAccepted(reply).text('message')
  }

  async changeNote(orderId: string, note: string, customerId: string | undefined): Promise<void> {
    requireAccepted(await PosClient.put(pos`orders/${orderId}`, formOf({ note, customer_id: customerId })))
  }

  /** `status` is one of the values from `getStatuses`, such as "Shipped". */
  async changeStatus(orderId: string, status: string): Promise<void> {
    requireAccepted(await PosClient.post(pos`orders/${orderId}/update-status`, undefined, formOf({ status })))
  }

  /** Returns the back-end's message as `title`. */
  async switchPaymentLink(linkId: number, status: 'active' | 'inactive') {
    const url = mainService`/v2/payment-links/${linkId}`
    return { title: requireAccepted(await PosClient.post(url, undefined, formOf({ status }))).text('title') }
  }

  /** Returns the back-end's message. */
  async delete(orderId: string): Promise<string | undefined> {
    const reply = await withValidToken(() => StoredTokenClient.delete(pos`orders/${orderId}`))
    return requireAccepted(reply).text('message')
  }

  async getDetails(orderId: string): Promise<OrderDetail> {
    const reply = new JsonFields(await PosClient.get(pos`orders/${orderId}`))
    return reply.object('order', readOrderDetail) ?? throwMissing()
  }

  /** Returns undefined if the order doesn't exist any more, for example because the owner has deleted it. */
  async findDetails(orderId: string): Promise<OrderDetail | undefined> {
    return this.getDetails(orderId).catch(error => {
      if (error instanceof Refusal) return undefined
      throw error
    })
  }

  async getList(salesChannelId: string, query: OrderQuery = {}): Promise<OrderRow[]> {
    const url = withQuery(pos`orders`, { ...query, sales_channel_id: salesChannelId })
    const reply = new JsonFields(await withValidToken(() => StoredTokenClient.get(url, true)))
    return reply.list('orders', readOrderRow) ?? throwMissing()
  }

  /** Returns all statuses that an order can have. */
  async getStatuses(): Promise<string[]> {
    const reply = new JsonFields(await PosClient.get(pos`filters`))
    return reply.object('filters', filters => filters.texts('statuses')) ?? throwMissing()
  }
}
