import Big from 'big.js'
import { isUnanswered } from '../../../common/api/api_failure'
import { NetworkChecker } from '../../../common/api/network_checker'
import { readNumber } from '../../../common/formats/amounts'
import { alone, together } from '../../../platform/locks'
import type { Sale } from '../cart/sale'
import type { WaitingSales } from '../offline_sales/waiting_sales'
import { findLostOrder, type LostOrder } from './lost_order'
import type { OrderDetail } from './order_detail'
import { newOrderForm } from './order_form'
import { OrderRepository } from './order_repository'
import { recognizeLines } from './recognize_lines'

/** How much of a sale is paid, and by what. */
export interface Paid {
  amount: number
  method: string | undefined
}

/** Sends a sale for its owner. */
export interface Sender {
  /** His waiting sales, and the orders that the phone has placed for him. */
  readonly queue: WaitingSales
  /** Stores the sale with its `lostOrder`, should the module be closed. Nobody waits for it. */
  readonly keepMark: () => void
}

/**
 * Places the order of a sale and gives its id. The sale is marked with its `lostOrder` from before the order is sent until
 * its answer has come. One that comes with a mark is looked for first, and brought up to date where it has arrived; as long
 * as that can't be told, nothing is sent.
 */
export async function placeOrder(sale: Sale, paid: Paid, sender: Sender): Promise<string> {
  const found = await takeUpLostOrder(sale, paid, sender)
  if (found) return found
  await NetworkChecker.instance.insist()
  // The search for a lost order may hold this one up for long.
  return together('new_orders', () => placeNewOrder(sale, paid, sender), sender.keepMark)
}

/** Only the first half: the id of the order that a lost try has left, now up to date. */
export async function takeUpLostOrder(sale: Sale, paid: Paid, sender: Sender): Promise<string | undefined> {
  const lost = sale.lostOrder
  if (!lost) return undefined
  const json = contentOf(sale, paid)
  // Nobody but the next run could go on from here, should the module be closed during the search.
  sender.keepMark()
  const find = () => takeUp(sale, paid, json, lost, sender)
  // Whatever is under way may look like the lost one. Its answer tells whose it is. An order known by its id needs none.
  return lost.orderId ? find() : alone('new_orders', find)
}

async function placeNewOrder(sale: Sale, paid: Paid, sender: Sender): Promise<string> {
  sender.queue.owner.insist()
  const { form } = newOrderForm(paid.amount, paid.method, sale)
  const json = contentOf(sale, paid)
  // The fraction tells it from a waiting sale that goes out in the same millisecond.
  const sent = { json, total: sale.totalAmount, sentAt: Date.now() + Math.random() }
  mark(sale, sent, sender)
  try {
    const orderId = await new OrderRepository().place(form)
    remember(orderId, sent, sender)
    return orderId
  } catch (error) {
    // The sales book may have found the order meanwhile.
    const lost = { ...sent, ...sale.lostOrder, givenUpAt: Date.now() }
    mark(sale, isUnanswered(error) ? lost : undefined, sender)
    throw error
  }
}

async function takeUp(
  sale: Sale,
  paid: Paid,
  json: string,
  lost: LostOrder,
  sender: Sender,
): Promise<string | undefined> {
  const order = await findLostOrder(lost, sender.queue)
  if (!order?.id) {
    // The lines may have been those of an order that was deleted since.
    recognizeLines(sale.products ?? [], [])
    return undefined
  }
  const orderId = String(order.id)
  // With none of its lines left, this is another sale.
  if (json !== lost.json && !recognizeLines(sale.products ?? [], order.items ?? [])) return undefined
  remember(orderId, lost, sender)
  if (json !== lost.json) {
    mark(sale, { ...lost, orderId }, sender)
    await changeOrder(isCash(paid) ? order : await takeCashBack(order, sale), sale, paid)
  }
  return orderId
}

function mark(sale: Sale, lostOrder: LostOrder | undefined, sender: Sender) {
  sale.lostOrder = lostOrder
  sender.keepMark()
}

/**
 * So far nobody could pay the order but at the counter. A customer who now pays in another way has his money again, and
 * the book would count both.
 */
async function takeCashBack(order: OrderDetail, sale: Sale): Promise<OrderDetail> {
  if (!paidOf(order)) return order
  await changeOrder(order, sale, { amount: 0, method: 'cod' })
  return new OrderRepository().getDetails(String(order.id))
}

/** What is compared between two tries. Money that was given back at once makes no difference. */
export function contentOf(sale: Sale, paid: Paid): string {
  return newOrderForm(partOfBill(sale, paid), paid.method, sale).json
}

/** A large note pays no more than the bill. */
function partOfBill({ totalAmount = 0 }: Sale, { amount }: Paid): number {
  return Math.min(amount, totalAmount)
}

/** Nobody waits for the write, and a phone that is too full for it can still sell. Whoever looks later finds it. */
function remember(orderId: string, { sentAt }: LostOrder, { queue }: Sender) {
  queue.placedOrders.add({ id: Number(orderId), sentAt }).catch(console.error)
}

/**
 * Brings an order that stands up to date with its sale. Of what is paid, only that is sent which the back-end doesn't know
 * yet; cash that it counts too much is taken back.
 */
export async function changeOrder(order: OrderDetail, sale: Sale, paid: Paid): Promise<void> {
  recognizeLines(sale.products ?? [], order.items ?? [])
  const unknown = new Big(partOfBill(sale, paid)).minus(paidOf(order)).toNumber()
  const { form } = newOrderForm(isCash(paid) ? unknown : Math.max(0, unknown), paid.method, sale)
  await new OrderRepository().change(String(order.id), form)
}

const paidOf = ({ price }: OrderDetail) => readNumber(price?.paid) ?? 0

/** Also by the code of the shop's own wallet: the money is there at once. */
const isCash = ({ method }: Paid) => method === 'cod' || method === 'qr_code'
