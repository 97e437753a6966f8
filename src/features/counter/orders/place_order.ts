import Big from 'big.js'
import { mayHaveSucceeded } from '../../../common/api/api_failure'
import { assertArrived, findIfArrived } from '../../../common/api/late_request'
import { network } from '../../../common/api/network'
import { readNumber } from '../../../common/formats/amounts'
import { withLock, withSharedLock } from '../../../platform/locks'
import type { Sale } from '../cart/sale'
import type { WaitingSales } from '../offline_sales/waiting_sales'
import { findLostOrder, type OrderAttempt } from './lost_order'
import { matchOrderLines } from './match_order_lines'
import type { OrderDetail } from './order_detail'
import { newOrderForm, type PaidAmount } from './order_form'
import { OrderRepository } from './order_repository'

/** A sale that is being sent to the back-end. */
export interface SaleToSend {
  readonly sale: Sale
  /** The owner's waiting sales, and the list of orders that this phone has placed for the owner. */
  readonly queue: WaitingSales
  /** Stores the sale with its `lastAttempt`, in case the module is closed. The caller doesn't wait for it. */
  readonly storeAttempt: () => void
}

/** Calls `find` once, or, like `waitForLateRequest`, until it no longer throws `MayStillArrive`. */
type Search = <Found>(find: () => Promise<Found>) => Promise<Found>

/**
 * Places a sale's order and returns its id. Sets the sale's `lastAttempt` before sending, and resets it if
 * the order was certainly not placed. If the sale has a `lastAttempt` already, looks for that order first, see
 * `recoverLostOrder`. Sends nothing if the search fails. Without `search`, the owner doesn't wait for the order.
 */
export async function placeOrder(outgoing: SaleToSend, paid: PaidAmount, search?: Search): Promise<string> {
  const found = await recoverLostOrder(outgoing, paid, search ?? (find => find()))
  if (found) return found
  await network.assertOnline()
  // A search for a lost order can delay this order for long. The sale is stored before the wait.
  const post = () => postOrder(outgoing, paid, search !== undefined)
  return withSharedLock('new_orders', post, outgoing.storeAttempt)
}

/**
 * Finds the earlier attempt's order, brings it up to date and returns its id. Undefined if there is none. While
 * the order, or a change of it, may still arrive, the search throws `MayStillArrive`: anything that was sent now
 * would be booked as well. `search` decides whether to wait.
 */
export async function recoverLostOrder(
  outgoing: SaleToSend,
  paid: PaidAmount,
  search: Search,
): Promise<string | undefined> {
  const lost = outgoing.sale.lastAttempt
  if (!lost) return undefined
  // If the module is closed during the search, the next start continues from here.
  outgoing.storeAttempt()
  const find = () => findOrder(outgoing, paid, lost)
  const order = await search(async () => {
    if (lost.change) assertArrived(lost.change)
    // Waits until no other order is being placed, since that may look like the lost one. An id leaves no doubt.
    return lost.orderId ? find() : withLock('new_orders', () => findIfArrived(lost, find))
  })
  return order && updateOrder(outgoing, paid, lost, order)
}

async function postOrder(outgoing: SaleToSend, paid: PaidAmount, isAwaited: boolean): Promise<string> {
  const { sale, queue } = outgoing
  queue.owner.assertSignedIn()
  const { form } = newOrderForm(sale, paid)
  const earlier = sale.lastAttempt
  // The random fraction keeps the time unique if a waiting sale is sent in the same millisecond.
  const sentAt = Date.now() + Math.random()
  const order = { json: contentOf(sale, paid), total: sale.totalAmount, sentAt }
  setAttempt(outgoing, order)
  try {
    const orderId = await new OrderRepository().place(form, isAwaited)
    recordPlacedOrder(orderId, sentAt, queue)
    return orderId
  } catch (error) {
    // Keeps the order's id if the sales book has found the order since.
    const lost = { ...order, ...sale.lastAttempt, givenUpAt: Date.now() }
    // If this attempt was refused, an earlier one may still have placed the order: its search may have
    // failed.
    setAttempt(outgoing, mayHaveSucceeded(error) ? lost : earlier)
    throw error
  }
}

/** Finds the order of an earlier attempt of the sale, and records it. */
async function findOrder(
  { sale, queue }: SaleToSend,
  paid: PaidAmount,
  lost: OrderAttempt,
): Promise<OrderDetail | undefined> {
  const order = await findLostOrder(lost, queue)
  if (!order?.id) {
    // The order may have been deleted. Its line ids must not be sent with a new order.
    matchOrderLines(sale.products ?? [], [])
    return undefined
  }
  const isOtherSale = contentOf(sale, paid) !== lost.json
  const hasItsLines = !isOtherSale || matchOrderLines(sale.products ?? [], order.items ?? [])
  // If the sale has none of the lines of an order that was found by its content, it isn't the sale that was sent.
  if (!hasItsLines && !lost.isConfirmed) return undefined
  recordPlacedOrder(String(order.id), lost.sentAt, queue)
  return order
}

/** Brings the found order up to date with its sale, and returns its id. */
async function updateOrder(
  outgoing: SaleToSend,
  paid: PaidAmount,
  lost: OrderAttempt,
  order: OrderDetail,
): Promise<string> {
  const orderId = String(order.id)
  const { sale } = outgoing
  const isOtherSale = contentOf(sale, paid) !== lost.json
  // An equal attempt with a smaller payment may have placed the order. The rest of this payment would then
  // count as owed.
  const isOwed = isCash(paid) && paidOf(order) < paidWithoutChange(sale, paid)
  if (!isOtherSale && !isOwed) return orderId
  const found = { ...lost, orderId }
  if (isCash(paid) || !paidOf(order)) await changeFoundOrder(outgoing, found, order, paid)
  else {
    // The customer gets the cash back and pays in another way. The sales book would count both payments.
    await changeFoundOrder(outgoing, found, order, { amount: 0, method: 'cod' })
    await changeFoundOrder(outgoing, found, await new OrderRepository().getDetails(orderId), paid)
  }
  return orderId
}

/** Changes the found order. If that fails, `lastAttempt.change` tells until when the change may arrive. */
async function changeFoundOrder(
  outgoing: SaleToSend,
  found: OrderAttempt,
  order: OrderDetail,
  paid: PaidAmount,
) {
  const change = { sentAt: Date.now() }
  setAttempt(outgoing, { ...found, change })
  try {
    await changeOrder(order, outgoing.sale, paid)
    setAttempt(outgoing, { ...found, change: undefined })
  } catch (error) {
    setAttempt(outgoing, { ...found, change: { ...change, givenUpAt: Date.now() } })
    throw error
  }
}

function setAttempt(outgoing: SaleToSend, attempt: OrderAttempt | undefined) {
  outgoing.sale.lastAttempt = attempt
  outgoing.storeAttempt()
}

/** Returns the order as text, to compare two attempts. Cash that was given back at once isn't included. */
export function contentOf(sale: Sale, paid: PaidAmount): string {
  return newOrderForm(sale, { ...paid, amount: paidWithoutChange(sale, paid) }).json
}

/** Returns the paid amount without the cash that was given back. */
function paidWithoutChange({ totalAmount = 0 }: Sale, { amount }: PaidAmount): number {
  return Math.min(amount, totalAmount)
}

/**
 * Adds an order to the list of orders that this phone has placed. Not awaited: a phone without free space can
 * still sell.
 */
export function recordPlacedOrder(orderId: string, sentAt: number, queue: WaitingSales) {
  queue.placedOrders.add({ id: Number(orderId), sentAt }).catch(console.error)
}

/**
 * Brings a placed order up to date with its sale. Sends only the payment that the back-end doesn't have yet.
 * Cash that it has in excess is subtracted.
 */
export async function changeOrder(order: OrderDetail, sale: Sale, paid: PaidAmount): Promise<void> {
  matchOrderLines(sale.products ?? [], order.items ?? [])
  const unknown = new Big(paidWithoutChange(sale, paid)).minus(paidOf(order)).toNumber()
  const { form } = newOrderForm(sale, { ...paid, amount: isCash(paid) ? unknown : Math.max(0, unknown) })
  await new OrderRepository().change(String(order.id), form)
}

const paidOf = ({ price }: OrderDetail) => readNumber(price?.paid) ?? 0

/** Returns true for the code of the shop's own wallet too, since that money arrives at once. */
const isCash = ({ method }: PaidAmount) => method === 'cod' || method === 'qr_code'
