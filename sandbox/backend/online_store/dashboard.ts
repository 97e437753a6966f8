import { textOf } from '../api_request.ts'
import { sum } from '../catalogue/product.ts'
import { localTime, readLocalTime } from '../local_time.ts'
import { refuse } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import { isOff, pricesOf } from '../sales_book/order.ts'

const day = 24 * 3600_000

/** The number of days in each period, up to the requested date. */
const periods: Record<string, number> = { day: 1, week: 7, month: 30, quarter: 91, year: 365 }

export const webstoreDashboard: Routes = {
  'GET pos/v1/webstore-dashboard': (call, { orders, catalogue, webstore, delivery }) => {
    const days = periods[textOf(call, 'frequency') ?? ''] ?? refuse('The selected frequency is invalid.')
    const last = textOf(call, 'date') ?? ''
    const lastDay = readLocalTime(`${last} 00:00:00`) ?? refuse('The date is invalid.')
    const first = localTime(lastDay - (days - 1) * day)
    const counted = orders.all.filter(({ channelId, at }) => {
      const date = localTime(at).slice(0, 10)
      return channelId === 2 && date >= first.slice(0, 10) && date <= last
    })
    const count = (...statuses: string[]) => counted.filter(({ status }) => statuses.includes(status)).length
    const sold = counted.filter(order => !isOff(order)).map(order => pricesOf(order).discounted_price)
    const products = [...catalogue.products.values()]
    return {
      message: 'Successful',
      webstore_dashboard: {
        product_stats: {
          total_products: products.length,
          total_published_products: products.filter(product => product.isPublished).length,
        },
        sales_stats: { total_order: counted.length, total_sales: sum(sold) },
        order_stats: {
          pending_order: count('Pending'),
          processing_order: count('Processing'),
          shipped_order: count('Shipped', 'Picked up'),
          completed_order: count('Completed'),
          declined_order: count('Declined'),
          cancelled_order: count('Cancelled'),
        },
        is_inventory_empty: products.length === 0 ? 1 : 0,
        is_registered_for_delivery: delivery.isRegistered ? 1 : 0,
        delivery_charge: delivery.charge,
        wallet: webstore.wallet,
      },
    }
  },
}
