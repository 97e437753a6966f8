import { ApiFailure } from '../../../common/api/api_failure'
import { knownFailures } from '../../../common/api/known_failures'
import { dateText, dateTimeOf } from '../../../common/formats/dates'
import type { DashboardRequest, OrderStats, StoreDashboard } from '../data/dashboard_reply'

export const periods = {
  day: 'আজ',
  week: 'এই সপ্তাহ',
  month: 'এই মাস',
  quarter: 'এই কোয়ার্টার',
  year: 'এই বছর',
}

export type Period = keyof typeof periods

export type StoreFigures = ReturnType<typeof figuresOf>

/** Returns the request for the period that contains `today`. */
export function requestOf(period: Period, today = new Date()): DashboardRequest {
  const date = dateTimeOf(today)
  return {
    frequency: period,
    date: dateText(date),
    week: '0',
    month: String(date.month),
    year: String(date.year),
  }
}

/** Returns the figures for the dashboard. Throws if a part is missing, which would mislead the owner. */
export function figuresOf(period: Period, dashboard: StoreDashboard) {
  const { product_stats: products, order_stats: orders, sales_stats: sales } = dashboard
  if (!products || !orders || !sales) throw new ApiFailure(knownFailures.generic)
  return {
    period,
    totalOrders: sales.total_order ?? 0,
    totalSales: sales.total_sales,
    totalProducts: products.total_products ?? 0,
    publishedProducts: products.total_published_products ?? 0,
    newOrders: orders.pending_order ?? 0,
    runningOrders: count(orders, 'processing_order', 'shipped_order'),
    /** Includes declined and cancelled orders. */
    completedOrders: count(orders, 'completed_order', 'declined_order', 'cancelled_order'),
    isBalanceLow: dashboard.wallet <= 1,
    /** True if the shop isn't registered with the courier yet. */
    lacksDelivery: dashboard.is_registered_for_delivery === 0,
  }
}

function count(orders: OrderStats, ...keys: (keyof OrderStats)[]): number {
  return keys.reduce((sum, key) => {
    const orderCount = orders[key]
    if (orderCount === undefined) throw new ApiFailure(knownFailures.generic)
    return sum + orderCount
  }, 0)
}
