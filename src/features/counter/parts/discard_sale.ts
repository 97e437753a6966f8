import { isOffline, mayHaveSucceeded } from '../../../common/api/api_failure'
import { timeToArrive } from '../../../common/api/late_request'
import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { readNumber } from '../../../common/formats/amounts'
import { withLock } from '../../../platform/locks'
import { finishBeforeClosing } from '../../../platform/method_channel'
import type { Sale } from '../cart/sale'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { findLostOrder, matchesAttempt, type OrderAttempt } from '../orders/lost_order'
import type { OrderDetail } from '../orders/order_detail'
import { OrderRepository } from '../orders/order_repository'
import { endSale } from './end_sale'
import { addUnwantedOrder, getUnwantedOrders, removeUnwantedOrder } from './unwanted_orders'

/** Ends a sale that the owner has agreed to erase. Deletes its order in the background if it is unpaid. */
export async function discardSale(sale: Sale): Promise<void> {
  const { isOrderUpdate, orderId, lastAttempt, lostChange, pendingPayments } = sale
  if (!isOrderUpdate && pendingPayments === 0 && lastAttempt) {
    const order = orderId ? { ...lastAttempt, orderId, change: lostChange } : { ...lastAttempt }
    const queue = new WaitingSales()
    // Leaving the counter closes the module, often before the order is found. The next start then continues.
    finishBeforeClosing(addUnwantedOrder(order).then(() => deleteUnwantedOrder(order, queue)))
  }
  await endSale(sale)
}

/** Keeps an erased sale's order. Called when the owner edits it in the sales book or collects its due. */
export async function keepOrder(order: OrderDetail): Promise<void> {
  for (const unwanted of await getUnwantedOrders()) {
    if (unwanted.orderId === String(order.id) || matchesAttempt(unwanted, order))
      await removeUnwantedOrder(unwanted)
  }
}

/** Milliseconds until the next attempt to delete an order. */
const retryInterval = 15_000
const maxAttempts = 20

/**
 * Deletes the order of an erased sale if it is unpaid. Tries again later if the order may still arrive, or if the
 * connection breaks: after one lost reply, the next is often lost too.
 */
export async function deleteUnwantedOrder(
  order: OrderAttempt,
  queue = new WaitingSales(),
  attempt = 1,
): Promise<void> {
  // The owner may have gone on with the order since the last attempt, see `keepOrder`.
  if (attempt > 1 && !(await getUnwantedOrders()).some(({ sentAt }) => sentAt === order.sentAt)) return
  // A payment that may still arrive decides whether the order is kept.
  let delay = order.change ? timeToArrive(order.change) : 0
  try {
    if (delay === 0) {
      order.orderId ??= await findId(order, queue)
      if (order.orderId) await deleteIfUnpaid(order.orderId)
      else delay = timeToArrive(order)
    }
  } catch (error) {
    console.error(error)
    if (queue.owner.hasSignedOut) return
    if (isOffline(error) || mayHaveSucceeded(error)) delay = retryInterval
  }
  if (delay === 0) await removeUnwantedOrder(order)
  else if (attempt < maxAttempts) setTimeout(() => deleteUnwantedOrder(order, queue, attempt + 1), delay)
}

/** Finds the order of a lost attempt, and records it so that no equal sale takes it for its own. */
function findId(lost: OrderAttempt, queue: WaitingSales): Promise<string | undefined> {
  return withLock('new_orders', async () => {
    const order = await findLostOrder(lost, queue)
    if (order?.id === undefined) return undefined
    await queue.placedOrders.add({ id: order.id, sentAt: lost.sentAt })
    return String(order.id)
  })
}

/**
 * Deletes an order whose payment link or bank's code has failed. Otherwise the customer would owe the price
 * of goods that were never sold. Keeps an order that may still be paid, or that can't be read.
 */
async function deleteIfUnpaid(orderId: string): Promise<void> {
  const orders = new OrderRepository()
  const { price } = await orders.getDetails(orderId)
  if (readNumber(price?.paid) !== 0) return
  await orders.delete(orderId)
  eventBus.fire(new OrderListResetEvent())
}
