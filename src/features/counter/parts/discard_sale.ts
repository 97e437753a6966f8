import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { readNumber } from '../../../common/formats/amounts'
import { finishBeforeClosing } from '../../../platform/method_channel'
import type { Sale } from '../cart/sale'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { findLostOrder } from '../orders/lost_order'
import { OrderRepository } from '../orders/order_repository'
import { endSale } from './end_sale'

/**
 * Ends a sale that the owner has agreed to erase. Deletes its order in the background if only its payment link
 * or bank's code has failed: the customer would otherwise owe the price of goods that were never sold.
 */
export async function discardSale(sale: Sale): Promise<void> {
  if (!sale.isOrderUpdate && sale.possiblePayments === 0)
    finishBeforeClosing(deleteOrder(sale, new WaitingSales()).catch(console.error))
  await endSale(sale)
}

/** Tries it only once: the owner can delete an order in the sales book, but couldn't restore it. */
async function deleteOrder({ lastAttempt }: Sale, queue: WaitingSales): Promise<void> {
  const order = lastAttempt && (await findLostOrder(lastAttempt, queue))
  if (!order?.id || readNumber(order.price?.paid) !== 0) return
  await new OrderRepository().delete(String(order.id))
  eventBus.fire(new OrderListResetEvent())
}
