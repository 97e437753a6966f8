import { comparableText } from '../../../common/api/is_same_text'
import { atBackEnd } from '../../../common/api/phone_clock'
import { findIfReadable } from '../../../common/api/safe_repeat'
import { usualSilence } from '../../../common/api/send'
import { momentOf } from '../../../common/formats/dates'
import { counterChannel } from '../../../common/formats/sales_channels'
import type { PlacedOrders } from '../../../local_database/placed_orders'
import type { WaitingSales } from '../offline_sales/waiting_sales'
import type { OrderDetail } from './order_detail'
import { OrderRepository } from './order_repository'

/** A try to place an order that got no answer: the order may stand all the same. */
export interface LostOrder {
  /** The order as it was sent, and its bill. */
  json: string
  total: number | undefined
  /** By the phone's clock. Without an end, the module was closed while the answer was on its way. */
  sentAt: number
  givenUpAt?: number
  /** Known once the order has been found: whatever it looks like by now, it is this sale's. */
  orderId?: string
}

/**
 * Finds the order that a lost try has left. It has to match in everything that was sent: if an order of another phone were
 * taken for it, this sale would be missing in the sales book, while a second order can at least be seen there.
 */
export async function findLostOrder(lost: LostOrder, queue: WaitingSales): Promise<OrderDetail | undefined> {
  const { owner, placedOrders } = queue
  owner.insist()
  if (lost.orderId) return new OrderRepository().findDetails(lost.orderId)
  const known = await placedBeside(lost, placedOrders)
  const unanswered = (await queue.unanswered()).flatMap(({ sale }) => sale?.lostOrder ?? [])
  owner.insist()
  if (!known) return undefined
  // Ten teas at one price are ten equal sales, so the orders of the other nine have to be left to them.
  const others = known.filter(({ sentAt }) => sentAt !== lost.sentAt)
  const taken = new Set(others.map(({ id }) => id))
  const answered = new Set(others.map(({ sentAt }) => sentAt))
  const equal = unanswered.filter(
    other => other.sentAt !== lost.sentAt && !answered.has(other.sentAt) && isEqual(other, lost),
  )
  return findIfReadable(() => search(lost, equal, taken))
}

/** What the phone has sent since, or so shortly before that its order may have come later. Nothing when it doesn't remember. */
export function placedBeside({ sentAt }: LostOrder, placedOrders: PlacedOrders) {
  return placedOrders.since(sentAt - longestWay - longestDelay)
}

/** Whether the order matches in all that was sent. */
export function isLeftBy(lost: LostOrder, order: OrderDetail): boolean {
  const { created_at, price } = order
  return mayBeLeftBy(lost, created_at, price?.discounted_price) && holdsWhatWasSent(order, lost)
}

/** The back-end's clock is known this well: its replies take their time, and carry whole seconds. */
const clockError = 5000
/** So long the back-end may take to place an order that the phone has given up. */
const longestDelay = 10_000
/** A try that took longer than this got no answer. When the line breaks, a try ends sooner. */
const longSilence = 30_000
/** An order without an answer may arrive this long after it was sent: Android goes on sending what the module has given up. */
const longestWay = 110_000
const pageSize = 50

/**
 * Goes through the orders from the oldest to the newest, since an equal sale of another phone most likely came later. When
 * equal tries are lost, each order is left to one of them.
 */
async function search(
  lost: LostOrder,
  equal: readonly LostOrder[],
  taken: ReadonlySet<number>,
): Promise<OrderDetail | undefined> {
  const open = new Set([lost, ...equal])
  for (const id of await placedMeanwhile([...open])) {
    const order = taken.has(id) ? undefined : await new OrderRepository().findDetails(String(id))
    const sender = order && likeliestSender(order, [...open])
    if (sender === lost) return order
    if (sender) open.delete(sender)
  }
  return undefined
}

/** The try that was paid like the order; among several, the try whose order can't arrive much later. */
function likeliestSender(order: OrderDetail, tries: readonly LostOrder[]): LostOrder | undefined {
  const isPaidAsSent = ({ json }: LostOrder) =>
    Number(JSON.parse(json).paid_amount) === Number(order.price?.paid)
  return tries
    .filter(lost => isLeftBy(lost, order))
    .sort(
      (one, other) =>
        Number(isPaidAsSent(other)) - Number(isPaidAsSent(one)) || lastArrival(one) - lastArrival(other),
    )[0]
}

/** The orders that may come from one of these equal tries, oldest first. */
async function placedMeanwhile(tries: readonly LostOrder[]): Promise<number[]> {
  const from = Math.min(...tries.map(earliest))
  const orders = new OrderRepository()
  const found: number[] = []
  let oldest = Number.POSITIVE_INFINITY
  for (let offset = 0; ; ) {
    const page = await orders.getList(counterChannel, { offset, limit: pageSize, order_status: 'All' })
    const rows = page.filter(({ id = 0 }) => id < oldest)
    if (rows.length === 0) return found
    for (const { id = 0, created_at, discounted_price } of rows) {
      if (momentOf(created_at) < from) return found
      if (tries.some(lost => mayBeLeftBy(lost, created_at, discounted_price))) found.unshift(id)
    }
    oldest = rows.at(-1)!.id!
    offset += page.length
  }
}

/** By the time and the total of the order. */
function mayBeLeftBy(lost: LostOrder, createdAt: string | undefined, total: string | undefined): boolean {
  const at = momentOf(createdAt)
  const isInTime = at >= earliest(lost) && at <= atBackEnd(lastArrival(lost)) + longestDelay
  return isInTime && Number(total) === lost.total
}

/** True when the line hung, or the module was closed before the reply. When the line broke, the order is there or never arrives. */
export function mayArriveLate({ sentAt, givenUpAt = sentAt + usualSilence }: LostOrder): boolean {
  return givenUpAt - sentAt >= longSilence
}

/** When the order may arrive at the latest, by the phone's clock. */
function lastArrival(lost: LostOrder): number {
  const { sentAt, givenUpAt = sentAt } = lost
  return mayArriveLate(lost) ? sentAt + longestWay : givenUpAt
}

/** Milliseconds for which the order may still arrive; 0 when it has been found, or can't arrive any more. */
export function timeToArrive(lost: LostOrder): number {
  const time = lost.orderId ? 0 : lastArrival(lost) - Date.now()
  // More than that only means that the clock was set back.
  return time > longestWay ? 0 : Math.max(0, time)
}

const earliest = ({ sentAt }: LostOrder) => atBackEnd(sentAt) - clockError

const isEqual = (one: LostOrder, other: LostOrder) =>
  one.total === other.total && sentContent(one) === sentContent(other)

const holdsWhatWasSent = (order: OrderDetail, lost: LostOrder) => contentOf(order) === sentContent(lost)

function contentOf({ customer, items = [] }: OrderDetail): string {
  return textOf(
    customer?.id,
    items.map(({ sku_id, name, quantity }) => [sku_id ?? comparableText(name), quantity]),
  )
}

function sentContent({ json }: LostOrder): string {
  const { customer_id, skus } = JSON.parse(json)
  const lines: { id: string | null; product_name: string; quantity: number }[] = JSON.parse(skus)
  return textOf(
    customer_id,
    lines.map(({ id, product_name, quantity }) => [id ?? comparableText(product_name), quantity]),
  )
}

/** Who bought what, and how much of it. */
function textOf(customerId: string | null | undefined, lines: [goods: unknown, quantity: unknown][]): string {
  const texts = lines.map(([goods, quantity]) => `${goods}: ${Number(quantity)}`)
  return [customerId ?? '', ...texts.sort()].join('\n')
}
