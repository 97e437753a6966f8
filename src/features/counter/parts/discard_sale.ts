import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { readNumber } from '../../../common/formats/amounts'
import { withLock } from '../../../platform/locks'
import { finishBeforeClosing } from '../../../platform/method_channel'
import type { Sale } from '../cart/sale'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { findLostOrder, type OrderAttempt } from '../orders/lost_order'
import { OrderRepository } from '../orders/order_repository'
import { endSale } from './end_sale'

/**
 * Ends a sale that the owner has agreed to erase. Deletes its order in the background if only its payment link or
 * bank's code has failed: the customer would otherwise owe the price of goods that were never sold.
 */
export async function discardSale(sale: Sale): Promise<void> {
  if (!sale.isOrderUpdate && sale.possiblePayments === 0)
    finishBeforeClosing(deleteOrder(sale, new WaitingSales()).catch(console.error))
  await endSale(sale)
}

/** Tries it only once: the owner can delete an order in the sales book, but couldn't restore it. */
async function deleteOrder({ orderId, lastAttempt }: Sale, queue: WaitingSales): Promise<void> {
  const id = orderId ?? (lastAttempt && (await findId(lastAttempt, queue)))
  if (!id) return
  const orders = new OrderRepository()
  const { price } = await orders.getDetails(id)
  if (readNumber(price?.paid) !== 0) return
  await orders.delete(id)
  eventBus.fire(new OrderListResetEvent())
}

/** Finds the order of an attempt without a reply, and records it so that no equal sale takes it for its own. */
function findId(lost: OrderAttempt, queue: WaitingSales): Promise<string | undefined> {
  return withLock('new_orders', async () => {
    const order = await findLostOrder(lost, queue)
    if (order?.id === undefined) return undefined
    await queue.placedOrders.add({ id: order.id, sentAt: lost.sentAt })
    return String(order.id)
  })
}
