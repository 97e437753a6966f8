import Big from 'big.js'
import { mayBeMade } from '../../../common/api/api_failure'
import { network } from '../../../common/api/network'
import { readNumber } from '../../../common/formats/amounts'
import { alone, together } from '../../../platform/locks'
import type { Sale } from '../cart/sale'
import type { WaitingSales } from '../offline_sales/waiting_sales'
import { findLostOrder, type LostOrder, timeToArrive } from './lost_order'
import type { OrderDetail } from './order_detail'
import { newOrderForm, type Paid } from './order_form'
import { OrderRepository } from './order_repository'
import { recognizeLines } from './recognize_lines'

/** A sale on its way to the back-end. */
export interface SaleOnItsWay {
  readonly sale: Sale
  /** Its owner's waiting sales, and the orders that the phone has placed for him. */
  readonly queue: WaitingSales
  /** Stores the sale with its `lostOrder`, should the module be closed. Nobody waits for it. */
  readonly keepMark: () => void
}

/** The order of an earlier try may still arrive. If the sale were placed again before, it would be booked twice. */
export class StillOnItsWay extends Error {
  /** `time`: milliseconds until the order can't arrive any more. */
  constructor(readonly time: number) {
    super('the order of an earlier try may still arrive')
  }
}

/**
 * Places the order of a sale and returns its id. The sale is marked with its `lostOrder` from before the order is sent until
 * the reply has come. If the sale already has this mark, the order is looked for first and brought up to date if it has
 * arrived. Nothing is sent as long as that can't be found out, nor, if the sale can wait, as long as the order may still arrive.
 */
export async function placeOrder(sent: SaleOnItsWay, paid: Paid, canWait = false): Promise<string> {
  const found = await takeUpLostOrder(sent, paid)
  if (found) return found
  const { lostOrder } = sent.sale
  const time = canWait && lostOrder ? timeToArrive(lostOrder) : 0
  if (time > 0) throw new StillOnItsWay(time)
  await network.insist()
  // The search for a lost order may hold this one up for long.
  return together('new_orders', () => postOrder(sent, paid), sent.keepMark)
}

/** Looks for the order of a lost try and brings it up to date. Gives its id; nothing when there is none. */
export async function takeUpLostOrder(sent: SaleOnItsWay, paid: Paid): Promise<string | undefined> {
  const lost = sent.sale.lostOrder
  if (!lost) return undefined
  // Stored first: should the module be closed during the search, its next start goes on from here.
  sent.keepMark()
  const find = () => takeUp(sent, paid, lost)
  // Waits until no other order is being placed, since that may look like the lost one. An id leaves no doubt.
  return lost.orderId ? find() : alone('new_orders', find)
}

async function postOrder(sent: SaleOnItsWay, paid: Paid): Promise<string> {
  const { sale, queue } = sent
  queue.owner.insist()
  const { form } = newOrderForm(sale, paid)
  // The fraction tells it from a waiting sale that goes out in the same millisecond.
  const sentAt = Date.now() + Math.random()
  const order = { json: contentOf(sale, paid), total: sale.totalAmount, sentAt }
  mark(sent, order)
  try {
    const orderId = await new OrderRepository().place(form)
    remember(orderId, order, queue)
    return orderId
  } catch (error) {
    // The sales book may have found the order meanwhile.
    const lost = { ...order, ...sale.lostOrder, givenUpAt: Date.now() }
    mark(sent, mayBeMade(error) ? lost : undefined)
    throw error
  }
}

async function takeUp(sent: SaleOnItsWay, paid: Paid, lost: LostOrder): Promise<string | undefined> {
  const { sale, queue } = sent
  const isOtherSale = contentOf(sale, paid) !== lost.json
  const order = await findLostOrder(lost, queue)
  if (!order?.id) {
    // The lines may have been those of an order that was deleted since.
    recognizeLines(sale.products ?? [], [])
    return undefined
  }
  const orderId = String(order.id)
  // With none of its lines left, this is another sale.
  if (isOtherSale && !recognizeLines(sale.products ?? [], order.items ?? [])) return undefined
  remember(orderId, lost, queue)
  // An equal try without this payment may have left the order: it would count as owed.
  const isOwed = isCash(paid) && paidOf(order) < partOfBill(sale, paid)
  if (isOtherSale || isOwed) {
    mark(sent, { ...lost, orderId })
    await changeOrder(isCash(paid) ? order : await takeCashBack(order, sale), sale, paid)
  }
  return orderId
}

function mark(sent: SaleOnItsWay, lostOrder: LostOrder | undefined) {
  sent.sale.lostOrder = lostOrder
  sent.keepMark()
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
  return newOrderForm(sale, { ...paid, amount: partOfBill(sale, paid) }).json
}

/** A large note pays no more than the bill. */
function partOfBill({ totalAmount = 0 }: Sale, { amount }: Paid): number {
  return Math.min(amount, totalAmount)
}

/** Not waited for: a phone that is too full to store it can still sell. */
function remember(orderId: string, { sentAt }: LostOrder, queue: WaitingSales) {
  queue.placedOrders.add({ id: Number(orderId), sentAt }).catch(console.error)
}

/**
 * Brings an order that stands up to date with its sale. Of what is paid, only that is sent which the back-end doesn't know
 * yet; cash that it counts too much is taken back.
 */
export async function changeOrder(order: OrderDetail, sale: Sale, paid: Paid): Promise<void> {
  recognizeLines(sale.products ?? [], order.items ?? [])
  const unknown = new Big(partOfBill(sale, paid)).minus(paidOf(order)).toNumber()
  const { form } = newOrderForm(sale, { ...paid, amount: isCash(paid) ? unknown : Math.max(0, unknown) })
  await new OrderRepository().change(String(order.id), form)
}

const paidOf = ({ price }: OrderDetail) => readNumber(price?.paid) ?? 0

/** Also by the code of the shop's own wallet: the money is there at once. */
const isCash = ({ method }: Paid) => method === 'cod' || method === 'qr_code'
