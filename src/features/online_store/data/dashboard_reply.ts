import { type JsonFields, JsonKindError } from '../../../common/api/json_fields'
import { readNumber } from '../../../common/formats/amounts'

/** The period for which the dashboard's figures are requested. */
export interface DashboardRequest {
  frequency: string
  /** For example 2023-01-05. */
  date: string
  week: string
  month: string
  year: string
}

export type StoreDashboard = ReturnType<typeof readStoreDashboard>
export type OrderStats = ReturnType<typeof readOrderStats>

/** Reads the figures of the online store. */
export const readStoreDashboard = (dashboard: JsonFields) => ({
  product_stats: dashboard.object('product_stats', readProductStats),
  order_stats: dashboard.object('order_stats', readOrderStats),
  sales_stats: dashboard.object('sales_stats', readSalesStats),
  is_registered_for_delivery: dashboard.int('is_registered_for_delivery'),
  wallet: dashboard.has('wallet') ? readSum(dashboard, 'wallet') : 0,
})

const readProductStats = (stats: JsonFields) => ({
  total_products: stats.int('total_products'),
  total_published_products: stats.int('total_published_products'),
})

const readOrderStats = (stats: JsonFields) => ({
  pending_order: stats.int('pending_order'),
  processing_order: stats.int('processing_order'),
  shipped_order: stats.int('shipped_order'),
  completed_order: stats.int('completed_order'),
  declined_order: stats.int('declined_order'),
  cancelled_order: stats.int('cancelled_order'),
})

const readSalesStats = (stats: JsonFields) => ({
  total_order: stats.int('total_order'),
  total_sales: readSum(stats, 'total_sales'),
})

/** Reads a sum, which the back-end sends as a number or as a text. */
function readSum(fields: JsonFields, key: string): number {
  const sum = readNumber(fields.amount(key))
  if (sum === undefined) throw new JsonKindError(key, 'a sum')
  return sum
}
