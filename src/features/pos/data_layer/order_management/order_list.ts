/*
 * Reads one page of orders from a reply, each order through the same field reader. Sums of money
 * pass through `valueText`, shared with the order's detail, while `interest` and
 * `bank_transaction_charge` are read as real numbers.
 */
import type { JsonFields } from '../../../../common/data_layer/api/json_fields'
import { valueText } from './order_detail'

/**
 * Both types are derived from what the readers return, so a field added to or renamed in a reader
 * changes the type with it.
 */
export type PosOrderListResponse = ReturnType<typeof readPosOrderListResponse>
export type OrderList = ReturnType<typeof readOrderList>

/** One page of the sales book. */
export const readPosOrderListResponse = (reply: JsonFields) => ({
  code: reply.int('code'),
  message: reply.text('message'),
  orders: reply.list('orders', readOrderList),
})

/**
 * Declared after the reader that uses it, which works because the name is looked up when a reply
 * is read, not when the module loads. `dayTotal` is the one field that doesn't come from the
 * reply: it starts as an empty text for every order, and a fresh object for each order lets the
 * list fill it in for one row alone.
 */
const readOrderList = (order: JsonFields) => ({
  id: order.int('id'),
  /** The order number that people see. */
  partner_wise_order_id: order.int('partner_wise_order_id'),
  customer_id: order.text('customer_id'),
  status: order.text('status'),
  sales_channel_id: order.int('sales_channel_id'),
  emi_month: order.int('emi_month'),
  interest: order.real('interest'),
  bank_transaction_charge: order.real('bank_transaction_charge'),
  delivery_name: order.text('delivery_name'),
  delivery_mobile: order.text('delivery_mobile'),
  delivery_address: order.text('delivery_address'),
  note: order.text('note'),
  voucher_id: order.int('voucher_id'),
  payment_status: order.text('payment_status'),
  order_update_message: order.text('order_update_message'),
  original_price: valueText(order, 'original_price'),
  discounted_price_without_vat: valueText(order, 'discounted_price_without_vat'),
  promo_discount: valueText(order, 'promo_discount'),
  order_discount: valueText(order, 'order_discount'),
  vat: valueText(order, 'vat'),
  delivery_charge: valueText(order, 'delivery_charge'),
  discounted_price: valueText(order, 'discounted_price'),
  paid: valueText(order, 'paid'),
  due: valueText(order, 'due'),
  created_at: order.text('created_at'),
  /** The sum of the order's day, which the list writes here for its first row. */
  dayTotal: '',
})
