import type { JsonFields } from '../../../common/api/json_fields'

export type Logs = ReturnType<typeof readLogs>
export type LogTypeShowName = ReturnType<typeof readLogTypeShowName>
export type Log = ReturnType<typeof readLog>

/** One change of a product: what, by whom and when. */
export const readLogs = (logs: JsonFields) => ({
  logType: logs.text('log_type'),
  logTypeShowName: logs.object('log_type_show_name', readLogTypeShowName),
  log: logs.object('log', readLog),
  createdBy: logs.text('created_by'),
  /** As the back-end writes it: "2024-05-01 09:30:00". */
  createdAt: logs.text('created_at'),
})

const readLogTypeShowName = (name: JsonFields) => ({ bn: name.text('bn'), en: name.text('en') })
const readLog = (log: JsonFields) => ({ bn: log.text('bn') })
