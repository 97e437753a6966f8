import Big from 'big.js'
import { mayHaveSucceeded } from '../../../common/api/api_failure'
import { assertArrived, findIfArrived } from '../../../common/api/late_request'
import { network } from '../../../common/api/network'
import { replyInTime } from '../../../common/api/reply_in_time'
import { readNumber } from '../../../common/formats/amounts'
import { waitForLateRequest } from '../../../common/ui/wait_for_late_request'
import { withSharedLock } from '../../../platform/locks'
import type { Sale } from '../cart/sale'
import type { WaitingSales } from '../offline_sales/waiting_sales'
import { isPaidAtOnce } from '../payment/payment'
import { findLostOrder, type OrderAttempt, paidWith } from './lost_order'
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
  /** True if the owner needn't wait for the reply, since the sale can wait on the phone. */
  readonly canWait: boolean
}

/**
 * Places a sale's order and returns its id. Sets the sale's `lastAttempt` before sending, and resets it if
 * the order was certainly not placed. If the sale has a `lastAttempt` already, looks for that order first, see
 * `recoverLostOrder`. Sends nothing if the search fails.
 */
export async function placeOrder(outgoing: SaleToSend, paid: PaidAmount): Promise<string> {
  const found = await recoverLostOrder(outgoing, paid)
  if (found) return found
  await network.assertOnline()
  // A search for a lost order can delay this order for long. The sale is stored before the wait.
  return withSharedLock('new_orders', () => postOrder(outgoing, paid), outgoing.storeAttempt)
}

/**
 * Finds the earlier attempt's order, brings it up to date and returns its id. Undefined if there is none.
 * While the order, or a change of it, may still arrive, nothing is sent, since both requests would be booked. If
 * the sale can wait on the phone, this then throws `MayStillArrive`. Otherwise, the owner waits.
 */
export async function recoverLostOrder(outgoing: SaleToSend, paid: PaidAmount): Promise<string | undefined> {
  const { sale, queue, canWait } = outgoing
  const lost = sale.lastAttempt
  if (!lost) return undefined
  // If the module is closed during the search, the next start continues from here.
  outgoing.storeAttempt()
  const find = () => findLostOrder(lost, queue)
  const search = async () => {
    if (lost.change) assertArrived(lost.change)
    return lost.orderId ? find() : findIfArrived(lost, find)
  }
  const mayBeLate = !lost.orderId || lost.change !== undefined
  const order = await (canWait ? search() : mayBeLate ? waitForLateRequest(search) : readKnownOrder(search))
  if (order?.id) return updateOrder(outgoing, paid, lost, order)
  // The order may have been deleted. Its line ids must not be sent with a new order.
  matchOrderLines(sale.products ?? [], [])
  return undefined
}

/**
 * Reads an order that no request can change any more. The owner reads the notice, and can stop waiting, only if
 * the line hangs.
 */
async function readKnownOrder<Found>(read: () => Promise<Found>): Promise<Found> {
  const reading = read()
  const end = await replyInTime(reading)
  return end ? end.reply : waitForLateRequest(() => reading)
}

async function postOrder(outgoing: SaleToSend, paid: PaidAmount): Promise<string> {
  const { sale, queue } = outgoing
  queue.owner.assertSignedIn()
  const { form } = newOrderForm(sale, paid)
  const earlier = sale.lastAttempt
  // The random fraction keeps the time unique if a waiting sale is sent in the same millisecond.
  const sentAt = Date.now() + Math.random()
  const order = { json: contentOf(sale, paid), total: sale.totalAmount, sentAt }
  setAttempt(outgoing, order)
  try {
    const orderId = await new OrderRepository().place(form, outgoing.canWait)
    sale.lastAttempt = { ...order, orderId }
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

/** Brings the order up to date with its sale, and returns its id. */
async function updateOrder(
  outgoing: SaleToSend,
  paid: PaidAmount,
  lost: OrderAttempt,
  order: OrderDetail,
): Promise<string> {
  const { sale } = outgoing
  const orderId = String(order.id)
  const booked = bookedWith(lost, order)
  const isSame = !lost.change && contentOf(sale, paid) === lost.json
  // An equal attempt with a smaller payment may have placed the order. The rest of this payment would then
  // count as owed.
  const isOwed = isPaidAtOnce(paid) && booked < paidWithoutChange(sale, paid)
  if (isSame && !isOwed) sale.lastAttempt = { ...lost, orderId }
  else if (isPaidAtOnce(paid) || booked === 0) await changeOrder(outgoing, paid, lost, order)
  else {
    // The customer gets the cash back and pays in another way. The sales book would count both payments.
    const refunded = await changeOrder(outgoing, { amount: 0, method: 'cod' }, lost, order)
    await changeOrder(outgoing, paid, refunded, await new OrderRepository().getDetails(orderId))
  }
  return orderId
}

/**
 * Replaces the order with the sale, and returns the new `lastAttempt`. Sends only the payment that isn't booked
 * yet. Cash that is booked in excess is subtracted. If this fails, `lastAttempt.change` tells until when the
 * change may arrive.
 */
async function changeOrder(
  outgoing: SaleToSend,
  paid: PaidAmount,
  lost: OrderAttempt,
  order: OrderDetail,
): Promise<OrderAttempt> {
  const { sale } = outgoing
  const found = { ...lost, orderId: String(order.id) }
  // The sales book may have paid back a part.
  const booked = Math.min(bookedWith(lost, order), paidOf(order))
  matchOrderLines(sale.products ?? [], order.items ?? [])
  const wanted = paidWithoutChange(sale, paid)
  const amount = new Big(wanted).minus(booked).toNumber()
  const { form } = newOrderForm(sale, { ...paid, amount })
  const changed = { ...found, json: contentOf(sale, paid), change: undefined }
  const change = {
    sentAt: Date.now(),
    paidElsewhere: new Big(paidOf(order)).minus(booked).toNumber(),
    mostBooked: Math.max(booked, isPaidAtOnce(paid) ? wanted : 0),
  }
  setAttempt(outgoing, { ...found, change })
  try {
    await new OrderRepository().change(found.orderId, form)
  } catch (error) {
    const isLost = mayHaveSucceeded(error)
    setAttempt(outgoing, isLost ? { ...found, change: { ...change, givenUpAt: Date.now() } } : found)
    throw error
  }
  setAttempt(outgoing, changed)
  return changed
}

/**
 * Returns how much of the order's paid amount was paid with this sale. The sales book may have collected the
 * rest as a due, which must not be paid back.
 */
function bookedWith({ json, orderId, change }: OrderAttempt, order: OrderDetail): number {
  if (orderId && !change) return paidWith(json)
  const { paidElsewhere = 0, mostBooked = Number.POSITIVE_INFINITY } = change ?? {}
  return Math.min(new Big(paidOf(order)).minus(paidElsewhere).toNumber(), mostBooked)
}

function setAttempt(outgoing: SaleToSend, attempt: OrderAttempt | undefined) {
  outgoing.sale.lastAttempt = attempt
  outgoing.storeAttempt()
}

/**
 * Returns the order as text, to compare two attempts. Cash that was given back at once isn't included, nor are
 * the ids that the lines have in the placed order.
 */
export function contentOf(sale: Sale, paid: PaidAmount): string {
  const products = sale.products?.map(line => ({ ...line, orderSkuId: undefined }))
  return newOrderForm({ ...sale, products }, { ...paid, amount: paidWithoutChange(sale, paid) }).json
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

const paidOf = ({ price }: OrderDetail) => readNumber(price?.paid) ?? 0
