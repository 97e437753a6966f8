import { pos } from '../../../common/api/addresses'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'

/** A change or payment of an order. */
export type OrderLogEntry = ReturnType<typeof readOrderLogEntry>

export async function getOrderLog(orderId: string): Promise<OrderLogEntry[]> {
  const reply = new JsonFields(await PosClient.get(pos`orders/${orderId}/logs`))
  return reply.list('logs', readOrderLogEntry) ?? []
}

const readOrderLogEntry = (log: JsonFields) => ({
  id: log.int('id'),
  log_type: log.text('log_type'),
  log_type_show_name: log.object('log_type_show_name', name => name.text('bn')),
  new_value: log.scalar('new_value'),
  created_at: log.text('created_at'),
  created_by_name: log.text('created_by_name'),
  is_invoice_downloadable: log.bool('is_invoice_downloadable'),
})
