import type { JsonFields } from '../../../../../common/api/json_fields'

export interface ProductLogResponse {
  message?: string
  logs?: Logs[]
}

/** One change of a product: what, by whom and when. */
export interface Logs {
  logType?: string
  logTypeShowName?: LogTypeShowName
  log?: Log
  createdBy?: string
  /** As the back-end writes it: "2024-05-01 09:30:00". */
  createdAt?: string
}

export interface LogTypeShowName {
  bn?: string
  en?: string
}

export interface Log {
  bn?: string
}

export function readProductLogResponse(fields: JsonFields): ProductLogResponse {
  return { message: fields.text('message'), logs: fields.list('logs', readLogs) }
}

function readLogs(fields: JsonFields): Logs {
  return {
    logType: fields.text('log_type'),
    logTypeShowName: fields.object('log_type_show_name', name => ({
      bn: name.text('bn'),
      en: name.text('en'),
    })),
    log: fields.object('log', log => ({ bn: log.text('bn') })),
    createdBy: fields.text('created_by'),
    createdAt: fields.text('created_at'),
  }
}
