import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { readNumber } from '../../../common/formats/amounts'
import { finishBeforeClosing } from '../../../platform/method_channel'
import type { Sale } from '../cart/sale'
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
async function deleteUnpaidOrder({ orderId, isOrderUpdate, openPayments }: Sale): Promise<void> {
  if (!orderId || isOrderUpdate || openPayments !== 0) return
  const orders = new OrderRepository()
  const { price } = await orders.getDetails(orderId)
  if (readNumber(price?.paid) !== 0) return
  await orders.delete(orderId)
  eventBus.fire(new OrderListResetEvent())
}
