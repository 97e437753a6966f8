import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { readNumber } from '../../../common/formats/amounts'
import { finishBeforeClosing } from '../../../platform/method_channel'
import type { Sale } from '../cart/sale'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { findLostOrder } from '../orders/lost_order'
import { OrderRepository } from '../orders/order_repository'
import { endSale } from './end_sale'

/** The owner has agreed that his list is erased. He goes on at once, whatever becomes of an order that it has left. */
export async function dropSale(sale: Sale): Promise<void> {
  finishBeforeClosing(deleteUnpaidOrder(sale).catch(console.error))
  await endSale(sale)
}

/**
 * Where the payment link or the bank's code has failed, the order stands all the same: the customer would owe what he never
 * took. One that may still be paid stays in the book, and so does one that can't be read.
 */
async function deleteUnpaidOrder(sale: Sale): Promise<void> {
  if (sale.isOrderUpdate || sale.openPayments !== 0) return
  const orderId = sale.orderId ?? (await findLostId(sale))
  if (!orderId) return
  const orders = new OrderRepository()
  const { price } = await orders.getDetails(orderId)
  if (readNumber(price?.paid) !== 0) return
  await orders.delete(orderId)
  eventBus.fire(new OrderListResetEvent())
}

/** The order whose answer got lost. */
async function findLostId({ lostOrder }: Sale): Promise<string | undefined> {
  const order = lostOrder && (await findLostOrder(lostOrder, new WaitingSales()))
  return order?.id?.toString()
}
