import Big from 'big.js'
import { mayHaveSucceeded } from '../../../common/api/api_failure'
import { network } from '../../../common/api/network'
import { readNumber } from '../../../common/formats/amounts'
import { withLock, withSharedLock } from '../../../platform/locks'
import type { Sale } from '../cart/sale'
import type { WaitingSales } from '../offline_sales/waiting_sales'
import { findLostOrder, type LostOrder, type SentRequest, timeToArrive } from './lost_order'
import type { OrderDetail } from './order_detail'
import { newOrderForm, type Paid } from './order_form'
import { OrderRepository } from './order_repository'
import { recognizeLines } from './recognize_lines'

/** A sale that is being sent to the back-end. */
export interface SaleOnItsWay {
  readonly sale: Sale
  /** The owner's waiting sales, and the list of orders that this phone has placed for the owner. */
  readonly queue: WaitingSales
  /** Stores the sale with its `lostOrder`, in case the module is closed. The caller doesn't wait for it. */
  readonly keepMark: () => void
}

/** Thrown while an earlier order of the sale, or a change of it, may still arrive and would be booked as well. */
export class StillOnItsWay extends Error {
  /** `time`: milliseconds until the earlier request can't arrive any more. */
  constructor(readonly time: number) {
    super('an earlier request may still arrive')
  }
}

/**
 * Places a sale's order and returns its id. Sets the sale's `lostOrder` before sending, and removes it if the
 * order was certainly not placed. If the sale has a `lostOrder` already, looks for that order first and
 * brings it up to date. Throws instead of sending anything if the search fails or, with `canWait`, while an
 * earlier request may still arrive.
 */
export async function placeOrder(sent: SaleOnItsWay, paid: Paid, canWait = false): Promise<string> {
  if (canWait) assertArrived(sent.sale.lostOrder?.change)
  const found = await takeUpLostOrder(sent, paid)
  if (found) return found
  if (canWait) assertArrived(sent.sale.lostOrder)
  await network.assertOnline()
  // A search for a lost order can delay this order for long. The sale is stored before the wait.
  return withSharedLock('new_orders', () => postOrder(sent, paid), sent.keepMark)
}

function assertArrived(request: SentRequest | undefined) {
  const time = request ? timeToArrive(request) : 0
  if (time > 0) throw new StillOnItsWay(time)
}

/** Finds the earlier attempt's order, brings it up to date and returns its id. Undefined if there is none. */
export async function takeUpLostOrder(sent: SaleOnItsWay, paid: Paid): Promise<string | undefined> {
  const lost = sent.sale.lostOrder
  if (!lost) return undefined
  // If the module is closed during the search, the next start continues from here.
  sent.keepMark()
  const find = () => takeUp(sent, paid, lost)
  // Waits until no other order is being placed, since that may look like the lost one. An id leaves no doubt.
  return lost.orderId ? find() : withLock('new_orders', find)
}

async function postOrder(sent: SaleOnItsWay, paid: Paid): Promise<string> {
  const { sale, queue } = sent
  queue.owner.assertSignedIn()
  const { form } = newOrderForm(sale, paid)
  // The random fraction keeps the time unique if a waiting sale is sent in the same millisecond.
  const sentAt = Date.now() + Math.random()
  const order = { json: contentOf(sale, paid), total: sale.totalAmount, sentAt }
  mark(sent, order)
  try {
    const orderId = await new OrderRepository().place(form)
    remember(orderId, order, queue)
    return orderId
  } catch (error) {
    // Keeps the order's id if the sales book has found the order since.
    const lost = { ...order, ...sale.lostOrder, givenUpAt: Date.now() }
    mark(sent, mayHaveSucceeded(error) ? lost : undefined)
    throw error
  }
}

async function takeUp(sent: SaleOnItsWay, paid: Paid, lost: LostOrder): Promise<string | undefined> {
  const { sale, queue } = sent
  const isOtherSale = contentOf(sale, paid) !== lost.json
  const order = await findLostOrder(lost, queue)
  if (!order?.id) {
    // The order may have been deleted. Its line ids must not be sent with a new order.
    recognizeLines(sale.products ?? [], [])
    return undefined
  }
  const orderId = String(order.id)
  // If the sale has none of the order's lines, it isn't the sale that was sent.
  if (isOtherSale && !recognizeLines(sale.products ?? [], order.items ?? [])) return undefined
  remember(orderId, lost, queue)
  // An equal attempt with a smaller payment may have placed the order. The rest of this payment would then
  // count as owed.
  const isOwed = isCash(paid) && paidOf(order) < partOfBill(sale, paid)
  if (isOtherSale || isOwed) {
    const change = { sentAt: Date.now() }
    mark(sent, { ...lost, orderId, change })
    try {
      await changeOrder(isCash(paid) ? order : await takeCashBack(order, sale), sale, paid)
    } finally {
      mark(sent, { ...lost, orderId, change: { ...change, givenUpAt: Date.now() } })
    }
  }
  return orderId
}

function mark(sent: SaleOnItsWay, lostOrder: LostOrder | undefined) {
  sent.sale.lostOrder = lostOrder
  sent.keepMark()
}

/**
 * Sets the paid amount back to 0 before the order is paid in another way. Otherwise the sales book would
 * count both payments, although the customer has got the cash back.
 */
async function takeCashBack(order: OrderDetail, sale: Sale): Promise<OrderDetail> {
  if (!paidOf(order)) return order
  await changeOrder(order, sale, { amount: 0, method: 'cod' })
  return new OrderRepository().getDetails(String(order.id))
}

/** Returns the order as text, to compare two attempts. Cash that was given back at once isn't included. */
export function contentOf(sale: Sale, paid: Paid): string {
  return newOrderForm(sale, { ...paid, amount: partOfBill(sale, paid) }).json
}

/** Returns the paid amount without the cash that was given back. */
function partOfBill({ totalAmount = 0 }: Sale, { amount }: Paid): number {
  return Math.min(amount, totalAmount)
}

/** Stores which order belongs to the attempt. Not awaited: a phone without free space can still sell. */
function remember(orderId: string, { sentAt }: LostOrder, queue: WaitingSales) {
  queue.placedOrders.add({ id: Number(orderId), sentAt }).catch(console.error)
}

/**
 * Brings a placed order up to date with its sale. Sends only the payment that the back-end doesn't have yet.
 * Cash that it has in excess is subtracted.
 */
export async function changeOrder(order: OrderDetail, sale: Sale, paid: Paid): Promise<void> {
  recognizeLines(sale.products ?? [], order.items ?? [])
  const unknown = new Big(partOfBill(sale, paid)).minus(paidOf(order)).toNumber()
  const { form } = newOrderForm(sale, { ...paid, amount: isCash(paid) ? unknown : Math.max(0, unknown) })
  await new OrderRepository().change(String(order.id), form)
}

const paidOf = ({ price }: OrderDetail) => readNumber(price?.paid) ?? 0

/** Returns true for the code of the shop's own wallet too, since that money arrives at once. */
const isCash = ({ method }: Paid) => method === 'cod' || method === 'qr_code'
