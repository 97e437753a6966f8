import { findIfReadable } from '../../../common/api/find_if_readable'
import { comparableText } from '../../../common/api/is_same_text'
import { lastArrival, longestTransit, type SentRequest, timeToArrive } from '../../../common/api/late_request'
import { atBackEnd } from '../../../common/api/phone_clock'
import { timestampOf } from '../../../common/formats/dates'
import { counterChannel } from '../../../common/formats/sales_channels'
import type { PlacedOrder, PlacedOrders } from '../../../local_database/placed_orders'
import { withLock } from '../../../platform/locks'
import type { Sale } from '../cart/sale'
import type { WaitingSales } from '../offline_sales/waiting_sales'
import { isPaidAtOnce } from '../payment/payment'
import type { OrderDetail } from './order_detail'
import { OrderRepository } from './order_repository'

/** An attempt to place an order. If no reply came, the order may have been placed all the same. */
export interface OrderAttempt extends SentRequest {
  /** The order as it was last sent, except for changes that failed. */
  json: string
  total: number | undefined
  /** Set once the order was found. It identifies the order even after the owner has changed it. */
  orderId?: string
  /**
   * The last change of the order, unless it has succeeded or was refused. `paidElsewhere` is what had been paid
   * for the order by then, but not with this sale. `mostBooked` is the most that can have been paid with it: the
   * sales book may have collected the rest since.
   */
  change?: (SentRequest & { paidElsewhere?: number; mostBooked?: number }) | undefined
}

/**
 * Finds the order of an earlier attempt. If its id isn't known, looks for it by its content, and records it so
 * that no equal sale takes it for its own.
 */
export async function findLostOrder(
  lost: OrderAttempt,
  queue: WaitingSales,
): Promise<OrderDetail | undefined> {
  queue.owner.assertSignedIn()
  if (lost.orderId) return new OrderRepository().findDetails(lost.orderId)
  // Waits until no other order is being placed, since that may look like the lost one.
  return withLock('new_orders', async () => {
    const order = await findByContent(lost, queue)
    if (order?.id) await queue.placedOrders.add({ id: order.id, sentAt: lost.sentAt }).catch(console.error)
    return order
  })
}

/**
 * Finds the order that matches the attempt in time, total, customer and products. A wrong match would leave
 * the sale out of the sales book, while a duplicate can at least be seen there.
 */
async function findByContent(lost: OrderAttempt, queue: WaitingSales): Promise<OrderDetail | undefined> {
  const { owner, placedOrders } = queue
  const known = await ordersSentAround(lost.sentAt, placedOrders)
  const attempts = attemptsOf(await queue.withoutReply())
  owner.assertSignedIn()
  if (!known) return undefined
  const linked = await findLinkedOrder(lost, known)
  if (linked) return linked
  // Ten teas sold one by one give ten equal orders, and nine of them belong to other sales.
  const taken = new Set(known.map(({ id }) => id))
  const equal = withoutOrder(attempts, known).filter(
    other =>
      other.sentAt !== lost.sentAt && other.sentAt > lost.sentAt - equalAttemptRange && isEqual(other, lost),
  )
  const found = await findIfReadable(() => search(lost, equal, taken))
  return found ?? findLinkedOrder(lost, await ordersSentAround(lost.sentAt, placedOrders))
}

/**
 * Finds the order that the sales book has shown since `lost` was read. The owner may have changed it there.
 */
async function findLinkedOrder({ sentAt }: OrderAttempt, known: readonly PlacedOrder[] = []) {
  const order = known.find(other => other.sentAt === sentAt)
  return order && new OrderRepository().findDetails(String(order.id))
}

/** Returns the attempts to place these sales. A sale at the counter may also be in the queue, as a copy. */
export function attemptsOf(sales: readonly { sale: Sale | undefined }[]): OrderAttempt[] {
  const attempts = sales.flatMap(({ sale }) => sale?.lastAttempt ?? [])
  return [...new Map(attempts.map(attempt => [attempt.sentAt, attempt])).values()]
}

/** Returns the attempts whose order isn't among the known ones. */
export function withoutOrder(
  attempts: readonly OrderAttempt[],
  known: readonly PlacedOrder[],
): OrderAttempt[] {
  return attempts.filter(({ orderId, sentAt }) => !orderId && !known.some(order => order.sentAt === sentAt))
}

/**
 * Returns the orders that this phone sent after `sentAt`, or so shortly before it that they may have arrived
 * later. Undefined if the phone's list doesn't go back that far.
 */
export function ordersSentAround(sentAt: number, placedOrders: PlacedOrders) {
  return placedOrders.since(sentAt - equalAttemptRange - longestTransit - longestDelay)
}

/** Returns true if the order matches the attempt in time, total, customer, products and payment. */
export function matchesAttempt(lost: OrderAttempt, order: OrderDetail): boolean {
  return matchesExceptPayment(lost, order) && Number(order.price?.paid) === paidWith(lost.json)
}

/** Returns what was paid when this order was sent. A bank's code, for example, is paid later. */
export function paidWith(json: string): number {
  const { paid_amount, payment_method: method } = JSON.parse(json)
  return isPaidAtOnce({ method }) ? Number(paid_amount) : 0
}

function matchesExceptPayment(lost: OrderAttempt, order: OrderDetail): boolean {
  const { created_at, price } = order
  return matchesTimeAndTotal(lost, created_at, price?.discounted_price) && hasSameContent(order, lost)
}

/** Milliseconds of error in the back-end's estimated time: replies are slow, and dated in whole seconds. */
const clockError = 5000
/** Milliseconds that the back-end may take to place an order that has arrived. */
const longestDelay = 10_000
/** Milliseconds. Equal attempts that were sent closer together than this may be mistaken for each other. */
const equalAttemptRange = 480_000
const pageSize = 50

/**
 * Returns the order that `lost` has most likely placed. Each of the `equal` attempts may have placed one too.
 * Starts with the oldest order, since an equal order from another phone was most likely placed later.
 */
async function search(
  lost: OrderAttempt,
  equal: readonly OrderAttempt[],
  taken: ReadonlySet<number>,
): Promise<OrderDetail | undefined> {
  const open = new Set([lost, ...equal])
  let paidOtherwise: OrderDetail | undefined
  for (const id of await findCandidates([...open])) {
    const order = taken.has(id) ? undefined : await new OrderRepository().findDetails(String(id))
    const sender = order && likeliestSender(order, [...open])
    if (sender === lost) return order
    if (sender) open.delete(sender)
    else if (order && matchesExceptPayment(lost, order)) paidOtherwise ??= order
  }
  // An earlier attempt of this sale may have placed that order, unless the last one may still arrive.
  return timeToArrive(lost) > 0 ? undefined : paidOtherwise
}

/** Returns the matching attempt that must have arrived first. It has most likely placed the order. */
function likeliestSender(order: OrderDetail, attempts: readonly OrderAttempt[]): OrderAttempt | undefined {
  return attempts
    .filter(lost => matchesAttempt(lost, order))
    .sort((one, other) => lastArrival(one) - lastArrival(other))[0]
}

/** Returns the ids of the orders that may come from one of these equal attempts, oldest first. */
async function findCandidates(attempts: readonly OrderAttempt[]): Promise<number[]> {
  const orders = new OrderRepository()
  const found: number[] = []
  let oldest = Number.POSITIVE_INFINITY
  for (let offset = 0; ; ) {
    const page = await orders.getList(counterChannel, { offset, limit: pageSize, order_status: 'All' })
    const rows = page.filter(({ id = 0 }) => id < oldest)
    if (rows.length === 0) return found
    // Only now: the first reply after the start tells how far the phone's clock is off.
    const from = Math.min(...attempts.map(earliest))
    for (const { id = 0, created_at, discounted_price } of rows) {
      if (timestampOf(created_at) < from) return found
      if (attempts.some(lost => matchesTimeAndTotal(lost, created_at, discounted_price))) found.unshift(id)
    }
    oldest = rows.at(-1)!.id!
    offset += page.length
  }
}

/** Returns true if the order's time and total match the attempt. */
function matchesTimeAndTotal(
  lost: OrderAttempt,
  createdAt: string | undefined,
  total: string | undefined,
): boolean {
  const at = timestampOf(createdAt)
  const isInTime = at >= earliest(lost) && at <= atBackEnd(lastArrival(lost)) + longestDelay
  return isInTime && Number(total) === lost.total
}

const earliest = ({ sentAt }: OrderAttempt) => atBackEnd(sentAt) - clockError

const isEqual = (one: OrderAttempt, other: OrderAttempt) =>
  one.total === other.total && sentContent(one) === sentContent(other)

const hasSameContent = (order: OrderDetail, lost: OrderAttempt) => orderContent(order) === sentContent(lost)

function orderContent({ customer, items = [] }: OrderDetail): string {
  return textOf(
    customer?.id,
    items.map(({ sku_id, name, quantity }) => [sku_id ?? comparableText(name), quantity]),
  )
}

function sentContent({ json }: OrderAttempt): string {
  const { customer_id, skus } = JSON.parse(json)
  const lines: { id: string | null; product_name: string; quantity: number }[] = JSON.parse(skus)
  return textOf(
    customer_id,
    lines.map(({ id, product_name, quantity }) => [id ?? comparableText(product_name), quantity]),
  )
}

/** Returns a text of the customer, the products and their quantities. Equal sales have equal texts. */
function textOf(customerId: string | null | undefined, lines: [goods: unknown, quantity: unknown][]): string {
  const texts = lines.map(([goods, quantity]) => `${goods}: ${Number(quantity)}`)
  return [customerId ?? '', ...texts.sort()].join('\n')
}
