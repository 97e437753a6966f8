import type { JsonFields } from '../../../common/api/json_fields'

/** An order in the list of the sales book. */
export type OrderRow = ReturnType<typeof readOrderRow>

export const readOrderRow = (order: JsonFields) => ({
  id: order.int('id'),
  /** The order number that the owner and the customer see. */
  partner_wise_order_id: order.int('partner_wise_order_id'),
  status: order.text('status'),
  delivery_name: order.text('delivery_name'),
  discounted_price: order.scalar('discounted_price'),
  due: order.scalar('due'),
  created_at: order.text('created_at'),
})
