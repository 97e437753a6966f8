import type { JsonFields } from '../../../common/api/json_fields'

/** One row of the sales book. */
export type OrderRow = ReturnType<typeof readOrderRow>

export const readOrderRow = (order: JsonFields) => ({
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
  original_price: order.valueText('original_price'),
  discounted_price_without_vat: order.valueText('discounted_price_without_vat'),
  promo_discount: order.valueText('promo_discount'),
  order_discount: order.valueText('order_discount'),
  vat: order.valueText('vat'),
  delivery_charge: order.valueText('delivery_charge'),
  discounted_price: order.valueText('discounted_price'),
  paid: order.valueText('paid'),
  due: order.valueText('due'),
  created_at: order.text('created_at'),
})
