import type { JsonFields } from '../../../common/api/json_fields'

export type ProductChange = ReturnType<typeof readProductChange>

/** One change of a product: what, by whom and when. */
export const readProductChange = (change: JsonFields) => ({
  title: change.object('log_type_show_name', name => name.text('bn')),
  text: change.object('log', log => log.text('bn')),
  createdBy: change.text('created_by'),
  /** As the back-end writes it: "2024-05-01 09:30:00". */
  createdAt: change.text('created_at'),
})
