import { isOffline, mayHaveSucceeded } from '../../../common/api/api_failure'
import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { readNumber } from '../../../common/formats/amounts'
import { AppPreference } from '../../../common/host/preferences/app_preference'
import { PreferenceRepository } from '../../../common/host/preferences/preference_repository'
import { withLock } from '../../../platform/locks'
import { finishBeforeClosing } from '../../../platform/method_channel'
import type { Sale } from '../cart/sale'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { findLostOrder, type OrderAttempt, timeOfOrder } from '../orders/lost_order'
import { OrderRepository } from '../orders/order_repository'
import { endSale } from './end_sale'

/** Ends a sale that the owner has agreed to erase. Deletes its order in the background if it is unpaid. */
export async function discardSale(sale: Sale): Promise<void> {
  finishBeforeClosing(tryToDelete(sale, new WaitingSales()))
  await endSale(sale)
}

/**
 * Leaving the counter erases the sale and closes the module, often before its order can be found. The last
 * such sale is stored here until its order is deleted.
 */
const erasedSale = 'erased_sale'

/** Continues when the counter opens again. */
export async function resumeDeletion(): Promise<void> {
  const { userId, sale } = Object(await AppPreference.getResponseJson(erasedSale))
  if (sale && userId === (await PreferenceRepository.getUserId())) await tryToDelete(sale, new WaitingSales())
}

async function storeUntilDeleted({ orderId, lastAttempt, pendingPayments }: Sale) {
  const sale = { orderId, lastAttempt, pendingPayments }
  await AppPreference.setResponseJson(erasedSale, { userId: await PreferenceRepository.getUserId(), sale })
}

/** Milliseconds until the next attempt to delete an order. */
const retryInterval = 15_000
const maxAttempts = 20

/** Tries again later if the connection breaks: after one lost reply, the next is often lost too. */
async function tryToDelete(sale: Sale, queue: WaitingSales, attempt = 1): Promise<void> {
  const { lastAttempt } = sale
  if (sale.isOrderUpdate || sale.pendingPayments !== 0 || !(sale.orderId ?? lastAttempt)) return
  await storeUntilDeleted(sale)
  try {
    const time = (await deleteUnpaidOrder(sale, queue)) ? 0 : timeOfOrder(lastAttempt!)
    if (time > 0) setTimeout(() => tryToDelete(sale, queue), time)
    else await AppPreference.setValue(erasedSale, '')
  } catch (error) {
    console.error(error)
    const isWorthwhile = (isOffline(error) || mayHaveSucceeded(error)) && !queue.owner.hasSignedOut
    if (isWorthwhile && attempt < maxAttempts)
      setTimeout(() => tryToDelete(sale, queue, attempt + 1), retryInterval)
  }
}

/**
 * Deletes an order whose payment link or bank's code has failed. Otherwise the customer would owe the price
 * of goods that were never sold. Keeps an order that may still be paid, or that can't be read. Returns false
 * if there is no order (yet).
 */
async function deleteUnpaidOrder({ orderId, lastAttempt }: Sale, queue: WaitingSales): Promise<boolean> {
  const id = orderId ?? (await findId(lastAttempt!, queue))
  if (id) await deleteIfUnpaid(id)
  return id !== undefined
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
