import type { JsonFields } from '../../../common/api/json_fields'

/** One thing that has happened to an order. */
export type OrderLogEntry = ReturnType<typeof readOrderLogEntry>

export const readOrderLogEntry = (log: JsonFields) => ({
  id: log.int('id'),
  log_type: log.text('log_type'),
  log_type_show_name: log.object('log_type_show_name', name => name.text('bn')),
  new_value: log.valueText('new_value'),
  created_at: log.text('created_at'),
  created_by_name: log.text('created_by_name'),
  is_invoice_downloadable: log.bool('is_invoice_downloadable'),
})
