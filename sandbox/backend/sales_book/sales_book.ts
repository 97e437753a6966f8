import { type ApiRequest, textOf } from '../api_request.ts'
import { localTime } from '../local_time.ts'
import { notFound, refuse } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import type { Shop } from '../shop.ts'
import { type LogEntry, type Order, pricesOf } from './order.ts'
import { statuses } from './orders.ts'

/** Requests for the list of placed orders, and for changes of their status. */
export const salesBook: Routes = {
  'GET pos/v1/filters': () => ({
    code: 200,
    message: 'Successful',
    filters: { statuses, payment_statuses: ['paid', 'due'] },
  }),

  /** Returns the orders, newest first. Without an offset, returns all of them. */
  'GET pos/v1/orders': (call, shop) => {
    const found = shop.orders.all.filter(order => isAskedFor(order, call, shop)).reverse()
    const offset = textOf(call, 'offset')
    const page =
      offset === undefined
        ? found
        : found.slice(wholeOf(call, 'offset')).slice(0, wholeOf(call, 'limit') || undefined)
    return { code: 200, message: 'Successful', orders: page.map(order => listedOrder(order, shop)) }
  },

  'DELETE pos/v1/orders/:id': (call, { orders }) => {
    orders.remove(Number(call.params.id))
    return { code: 200, message: 'Successful' }
  },

  'POST pos/v1/orders/:id/update-status': (call, { orders }) => {
    orders.setStatus(
      Number(call.params.id),
      textOf(call, 'status') ?? refuse('The status field is required.'),
    )
    return { code: 200, message: 'Successful' }
  },

  'GET pos/v1/orders/:id/logs': (call, { orders }) => ({
    message: 'Successful',
    logs: orders.find(Number(call.params.id)).log.map(loggedChange),
  }),

  'GET pos/v1/orders/:id/logs/:log/invoice': (call, { orders }) => {
    const { id, log } = orders.find(Number(call.params.id))
    const entry = log.find(entry => entry.id === Number(call.params.log)) ?? notFound('Log')
    return { message: 'Successful', link: `https://shop.example/invoices/${id}-${entry.id}.pdf` }
  },

  'POST v2/payment-links/:id': (call, { orders }) => {
    const status = textOf(call, 'status')
    if (status !== 'active' && status !== 'inactive') refuse('The selected status is invalid.')
    orders.switchPaymentLink(Number(call.params.id), status === 'active')
    const title = status === 'active' ? 'লিঙ্কটি সক্রিয় হয়েছে' : 'লিঙ্কটি নিষ্ক্রিয় হয়েছে'
    return { code: 200, message: 'Successful', title }
  },
}

function isAskedFor(order: Order, call: ApiRequest, { customers }: Shop): boolean {
  const [status, paymentStatus, text] = ['order_status', 'payment_status', 'q'].map(name =>
    textOf(call, name),
  )
  if (order.channelId !== Number(textOf(call, 'sales_channel_id'))) return false
  if (status && status !== 'All' && status !== order.status) return false
  if (paymentStatus && paymentStatus !== paymentStatusOf(order)) return false
  if (!text) return true
  const name = customers.find(({ id }) => id === order.customerId)?.name ?? ''
  return name.toLowerCase().includes(text.toLowerCase()) || String(numberOf(order)).includes(text)
}

/** Returns the order number that is shown to the owner and the customers. */
export const numberOf = ({ id }: Order) => 100 + id

export const paymentStatusOf = (order: Order) => (pricesOf(order).due > 0 ? 'due' : 'paid')

function wholeOf(call: ApiRequest, name: string): number {
  const text = textOf(call, name) ?? ''
  return /^\d+$/.test(text) ? Number(text) : refuse(`The ${name} must be an integer.`)
}

function listedOrder(order: Order, { customers }: Shop) {
  const customer = customers.find(({ id }) => id === order.customerId)
  const { product_discount: _, ...prices } = pricesOf(order)
  return {
    id: order.id,
    partner_wise_order_id: numberOf(order),
    customer_id: order.customerId ?? null,
    status: order.status,
    sales_channel_id: order.channelId,
    emi_month: null,
    interest: 0,
    bank_transaction_charge: 0,
    delivery_name: customer?.name ?? null,
    delivery_mobile: customer?.phone ?? null,
    delivery_address: customer?.address ?? null,
    note: order.note ?? null,
    voucher_id: null,
    payment_status: prices.due > 0 ? 'due' : 'paid',
    order_update_message: null,
    ...prices,
    created_at: localTime(order.at),
  }
}

const logTypes = {
  status_update: { bn: 'স্ট্যাটাস পরিবর্তন', en: 'Status update' },
  price_update: { bn: 'মোট মূল্য', en: 'Total price' },
  payment: { bn: 'পেমেন্ট', en: 'Payment' },
}

function loggedChange({ id, type, before, now, at }: LogEntry) {
  return {
    id,
    log_type: type,
    log_type_show_name: logTypes[type],
    old_value: before === undefined ? null : String(before),
    new_value: now,
    created_at: localTime(at),
    created_by_name: 'রহিমা আক্তার',
    is_invoice_downloadable: type !== 'status_update',
  }
}
