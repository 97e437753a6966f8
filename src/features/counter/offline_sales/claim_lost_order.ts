import { isLeftBy, mayArriveLate, placedBeside } from '../orders/lost_order'
import type { OrderDetail } from '../orders/order_detail'
import { SentSale } from '../payment/sent_sale'
import { WaitingSales } from './waiting_sales'

/**
 * Lets a sale whose answer got lost know its order, once the sales book shows that: whatever the owner changes there, the next
 * try finds the order by its id. The phone alone is asked, and tells nobody.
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
  // Of equal sales, the last sale that was sent before the order. Orders on lines that hung arrive in the order of sending.
  const [late, quick] = [marks.filter(mayArriveLate), marks.filter(mark => !mayArriveLate(mark))]
  for (const mark of [...quick.reverse(), ...late]) {
    if (mark.orderId || !isLeftBy(mark, order)) continue
    const known = await placedBeside(mark, queue.placedOrders)
    if (!known || known.some(other => other.id === id)) return
    // That sale has its order, which is another one.
    if (known.some(({ sentAt }) => sentAt === mark.sentAt)) continue
    await queue.placedOrders.add({ id, sentAt: mark.sentAt })
    // The counter's sale may wait as well.
    for (const { key, sale } of sales) {
      if (sale?.lostOrder?.sentAt !== mark.sentAt) continue
      sale.lostOrder = { ...mark, orderId: String(id) }
      if (key !== undefined) await queue.mark(key, sale)
    }
    return
  }
}
