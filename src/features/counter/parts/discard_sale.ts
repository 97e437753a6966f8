import { isOffline, mayHaveSucceeded } from '../../../common/api/api_failure'
import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { readNumber } from '../../../common/formats/amounts'
import { withLock } from '../../../platform/locks'
import { finishBeforeClosing } from '../../../platform/method_channel'
import type { Sale } from '../cart/sale'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { findLostOrder, type OrderAttempt, timeToArrive } from '../orders/lost_order'
import { OrderRepository } from '../orders/order_repository'
import { endSale } from './end_sale'

/** Ends a sale that the owner has agreed to erase. Deletes its order in the background if it is unpaid. */
export async function discardSale(sale: Sale): Promise<void> {
  finishBeforeClosing(tryToDelete(sale, new WaitingSales()))
  await endSale(sale)
}

/** Milliseconds until the next attempt to delete an order. */
const retryInterval = 15_000
const maxAttempts = 20

/** Tries again later if the connection breaks: after one lost reply, the next is often lost too. */
async function tryToDelete(sale: Sale, queue: WaitingSales, attempt = 1): Promise<void> {
  try {
    await deleteUnpaidOrder(sale, queue)
  } catch (error) {
    console.error(error)
    const isWorthwhile = (isOffline(error) || mayHaveSucceeded(error)) && !queue.owner.hasSignedOut
    if (isWorthwhile && attempt < maxAttempts)
      setTimeout(() => tryToDelete(sale, queue, attempt + 1), retryInterval)
  }
}

/**
 * Deletes an order whose payment link or bank's code has failed. Otherwise the customer would owe the price
 * of goods that were never sold. Keeps an order that may still be paid, or that can't be read.
 */
async function deleteUnpaidOrder(sale: Sale, queue: WaitingSales): Promise<void> {
  const { lastAttempt } = sale
  if (sale.isOrderUpdate || sale.pendingPayments !== 0) return
  const orderId = sale.orderId ?? (lastAttempt && (await findId(lastAttempt, queue)))
  if (orderId) return deleteIfUnpaid(orderId)
  const time = lastAttempt ? timeToArrive(lastAttempt) : 0
  if (time > 0) setTimeout(() => tryToDelete(sale, queue), time)
}

/** Finds the order of an attempt without a reply. Records it, so that no equal sale takes it for its own. */
function findId(lost: OrderAttempt, queue: WaitingSales): Promise<string | undefined> {
  return withLock('new_orders', async () => {
    const order = await findLostOrder(lost, queue)
    if (order?.id === undefined) return undefined
    await queue.placedOrders.add({ id: order.id, sentAt: lost.sentAt })
    return String(order.id)
  })
}

async function deleteIfUnpaid(orderId: string): Promise<void> {
  const orders = new OrderRepository()
  const { price } = await orders.getDetails(orderId)
  if (readNumber(price?.paid) !== 0) return
  await orders.delete(orderId)
  eventBus.fire(new OrderListResetEvent())
}
