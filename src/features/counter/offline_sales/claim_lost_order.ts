import { isLeftBy, mayArriveLate, placedBeside } from '../orders/lost_order'
import type { OrderDetail } from '../orders/order_detail'
import { SentSale } from '../payment/sent_sale'
import { WaitingSales } from './waiting_sales'

/**
 * Looks for the sale that placed this order but got no reply, and stores the order's id with that sale.
 * Called when the sales book shows the order: the next attempt then finds it by its id, whatever the owner
 * changes there. Uses only data on the phone.
 */
export async function claimLostOrder(order: OrderDetail): Promise<void> {
  const { id } = order
  if (id === undefined) return
  const queue = new WaitingSales()
  const waiting = await queue.unanswered()
  const atCounter = SentSale.lastOf(queue.owner)
  const sales = [...waiting, ...(atCounter ? [{ key: undefined, sale: atCounter }] : [])]
  const marks = sales
    .flatMap(({ sale }) => sale?.lostOrder ?? [])
    .sort((one, other) => one.sentAt - other.sentAt)
  // Of equal sales, the order belongs to the last one that was sent before it. If the connection hung, orders
  // arrive in the sequence of sending, and the order belongs to the first one.
  const [late, quick] = [marks.filter(mayArriveLate), marks.filter(mark => !mayArriveLate(mark))]
  for (const mark of [...quick.reverse(), ...late]) {
    if (mark.orderId || !isLeftBy(mark, order)) continue
    const known = await placedBeside(mark, queue.placedOrders)
    if (!known || known.some(other => other.id === id)) return
    // This sale's order is known already, and it is another one.
    if (known.some(({ sentAt }) => sentAt === mark.sentAt)) continue
    await queue.placedOrders.add({ id, sentAt: mark.sentAt })
    // The sale at the counter may also be in the queue, as a copy.
    for (const { key, sale } of sales) {
      if (sale?.lostOrder?.sentAt !== mark.sentAt) continue
      sale.lostOrder = { ...mark, orderId: String(id) }
      if (key !== undefined) await queue.mark(key, sale)
    }
    return
  }
}
