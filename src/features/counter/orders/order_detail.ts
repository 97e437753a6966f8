import type { JsonFields } from '../../../common/api/json_fields'

export type OrderDetail = ReturnType<typeof readOrderDetail>
export type Price = ReturnType<typeof readPrice>
export type OrderItem = ReturnType<typeof readOrderItem>
export type Customer = ReturnType<typeof readCustomer>
export type OrderPayment = ReturnType<typeof readPayment>
export type PaymentLink = ReturnType<typeof readPaymentLink>

/** Reads a placed order with all its details. */
export const readOrderDetail = (order: JsonFields) => ({
  id: order.int('id'),
  created_at: order.text('created_at'),
  created_by_name: order.text('created_by_name'),
  /** The order number that the owner and the customer see. */
  partner_wise_order_id: order.int('partner_wise_order_id'),
  status: order.text('status'),
  payment_status: order.text('payment_status'),
  sales_channel_id: order.int('sales_channel_id'),
  note: order.text('note'),
  items: order.list('items', readOrderItem),
  price: order.object('price', readPrice),
  customer: order.object('customer', readCustomer),
  payments: order.list('payments', readPayment),
  promo_code: order.text('promo_code'),
  payment_link: order.object('payment_link', readPaymentLink),
  is_updatable: order.bool('is_updatable'),
  delivery_method: order.text('delivery_method'),
  delivery_request_id: order.scalar('delivery_request_id'),
})

const readPrice = (price: JsonFields) => ({
  discounted_price_without_vat: price.scalar('discounted_price_without_vat'),
  promo_discount: price.scalar('promo_discount'),
  order_discount: price.scalar('order_discount'),
  vat: price.scalar('vat'),
  delivery_charge: price.scalar('delivery_charge'),
  discounted_price: price.scalar('discounted_price'),
  paid: price.scalar('paid'),
  due: price.scalar('due'),
  product_discount: price.scalar('product_discount'),
})

const readOrderItem = (item: JsonFields) => ({
  /** The id of the order line, not of the product. */
  id: item.int('id'),
  name: item.text('name'),
  sku_id: item.int('sku_id'),
  app_thumb: item.text('app_thumb'),
  combination: item.list('combination', readCombination),
  quantity: item.scalar('quantity'),
  unit_original_price: item.scalar('unit_original_price'),
  unit_discounted_price_without_vat: item.scalar('unit_discounted_price_without_vat'),
  unit_discount: item.scalar('unit_discount'),
  vat_percentage: item.scalar('vat_percentage'),
})

const readCombination = (option: JsonFields) => ({
  option_value_name: option.text('option_value_name'),
})

const readCustomer = (customer: JsonFields) => ({
  id: customer.text('id'),
  name: customer.text('name'),
  mobile: customer.text('mobile'),
  pro_pic: customer.text('pro_pic'),
  address: customer.text('address'),
})

const readPayment = (payment: JsonFields) => ({
  amount: payment.scalar('amount'),
  method_bn: payment.text('method_bn'),
  method_icon: payment.text('method_icon'),
  created_at: payment.text('created_at'),
})

const readPaymentLink = (link: JsonFields) => ({
  id: link.int('id'),
  status: link.text('status'),
  link: link.text('link'),
})
