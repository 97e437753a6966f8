import { type JsonFields, JsonKindError } from '../../../common/api/json_fields'

export type OrderLogs = ReturnType<typeof readOrderLogs>
export type LogTypeShowName = ReturnType<typeof readLogTypeShowName>
export type OrderLogInvoiceResponse = ReturnType<typeof readOrderLogInvoiceResponse>
export type OrderInvoiceResponse = ReturnType<typeof readOrderInvoiceResponse>
export type PaymentLinkStateResponse = ReturnType<typeof readPaymentLinkStateResponse>

/** The states that the sales book can be filtered by. */
export const readOrderStatusListResponse = (reply: JsonFields) => ({
  message: reply.text('message'),
  filters: reply.object('filters', readStatusFilters),
})

const readStatusFilters = (filters: JsonFields) => ({
  statuses: requiredTexts(filters, 'statuses'),
  payment_statuses: requiredTexts(filters, 'payment_statuses'),
})

/** What happened to an order since it was placed. */
export const readOrderLogResponse = (reply: JsonFields) => ({
  message: reply.text('message'),
  logs: reply.list('logs', readOrderLogs),
})

const readOrderLogs = (log: JsonFields) => ({
  id: log.int('id'),
  log_type: log.text('log_type'),
  log_type_show_name: log.object('log_type_show_name', readLogTypeShowName),
  old_value: log.text('old_value'),
  new_value: log.valueText('new_value'),
  created_at: log.text('created_at'),
  created_by_name: log.text('created_by_name'),
  is_invoice_downloadable: log.bool('is_invoice_downloadable'),
})

const readLogTypeShowName = (name: JsonFields) => ({ bn: name.text('bn'), en: name.text('en') })

/** The invoice as it was at one entry of the log. */
export const readOrderLogInvoiceResponse = (reply: JsonFields) => ({
  message: reply.text('message'),
  link: reply.text('link'),
})

export const readOrderInvoiceResponse = (reply: JsonFields) => ({
  message: reply.text('message'),
  invoice: reply.text('invoice'),
})

export const readPaymentLinkStateResponse = (reply: JsonFields) => ({
  code: reply.int('code'),
  message: reply.text('message'),
  title: reply.text('title'),
})

function requiredTexts(fields: JsonFields, key: string): string[] {
  const texts = fields.texts(key)
  if (!texts) throw new JsonKindError(key, 'a list of texts')
  return texts
}
