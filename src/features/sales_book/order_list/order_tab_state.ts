import type { Handle } from '../../../app/page_stack'
import { type ListPage, Paged } from '../../../common/ui/paged'
import { OrderRepository } from '../../counter/orders/order_repository'
import { ChangedOrders } from '../changed_orders'
import { type ListedOrder, SalesDay } from './sales_day'

export const allStatuses = 'All'
const pageSize = 15

/**
 * The state of one tab of the sales book: all orders of a channel, only the paid ones, or only those with a
 * due.
 */
export class OrderTabState {
  /** The loaded orders. The filter is a status. */
  readonly orders: Paged<ListedOrder, string>
  readonly #changedOrders

  constructor(
    page: Handle,
    readonly channelId: string,
    readonly paymentStatus?: 'paid' | 'due',
  ) {
    this.orders = new Paged(page, status => this.#ask(status), {
      keyOf: ({ order }) => order.id,
      filter: allStatuses,
      arrange,
    })
    // A tab that was never opened needs no reload: it loads its orders when it is opened.
    this.#changedOrders = new ChangedOrders(
      page,
      () => this.orders.isRequested && this.orders.clearAndReload(),
    )
  }

  dispose() {
    this.#changedOrders.dispose()
  }

  /** Requests a page of orders. The back-end doesn't mark the last page, so `next` is always set. */
  async #ask(status: string, offset = 0, days = new Map<string, SalesDay>()): Promise<ListPage<ListedOrder>> {
    const orders = await new OrderRepository().getList(this.channelId, {
      offset,
      limit: pageSize,
      payment_status: this.paymentStatus,
      order_status: status,
    })
    const items = orders.map(order => {
      const date = order.created_at?.slice(0, 10) ?? ''
      const day = days.get(date) ?? new SalesDay()
      days.set(date, day)
      return { order, day }
    })
    return { items, next: () => this.#ask(status, offset + pageSize, days) }
  }
}

/**
 * Adds the orders to the totals of their days and sorts all orders, the newest first. New sales can shift the
 * pages between two requests.
 */
function arrange(entries: readonly ListedOrder[]): readonly ListedOrder[] {
  for (const { order, day } of entries) day.count(order)
  return entries.toSorted((one, other) => numberOf(other) - numberOf(one))
}

const numberOf = ({ order }: ListedOrder) => order.partner_wise_order_id ?? 0
