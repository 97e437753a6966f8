import type { JsonFields } from '../../../common/api/json_fields'

export type ProductChange = ReturnType<typeof readProductChange>

/** Reads one change in the log of a product. */
export const readProductChange = (change: JsonFields) => ({
  title: change.object('log_type_show_name', name => name.text('bn')),
  text: change.object('log', log => log.text('bn')),
  createdBy: change.text('created_by'),
  /** The time as the back-end sends it: "2024-05-01 09:30:00". */
  createdAt: change.text('created_at'),
})
