import { attemptsOf, matchesAttempt, ordersSentAround, withoutOrder } from '../orders/lost_order'
import type { OrderDetail } from '../orders/order_detail'
import { WaitingSales } from './waiting_sales'

/**
 * Looks for the sale that placed this order but got no reply, and stores the order's id with that sale.
 * Called when the sales book shows the order: the next attempt then finds it by its id, whatever the owner
 * changes there. Uses only data on the phone.
 */
export async function linkOrderToSale(order: OrderDetail): Promise<void> {
  const { id } = order
  if (id === undefined) return
  const queue = new WaitingSales()
  const sales = await queue.withoutReply()
  const attempts = attemptsOf(sales).filter(attempt => matchesAttempt(attempt, order))
  if (attempts.length === 0) return
  const known = await ordersSentAround(Math.min(...attempts.map(({ sentAt }) => sentAt)), queue.placedOrders)
  if (!known || known.some(other => other.id === id)) return
  const [attempt, ...others] = withoutOrder(attempts, known)
  // If equal sales have no order yet, it isn't known which of them has placed this one.
  if (!attempt || others.length > 0) return
  await queue.placedOrders.add({ id, sentAt: attempt.sentAt })
  for (const { key, sale } of sales) {
    if (sale?.lastAttempt?.sentAt !== attempt.sentAt) continue
    sale.lastAttempt = { ...attempt, orderId: String(id) }
    if (key !== undefined) await queue.storeAttempt(key, sale)
  }
}
