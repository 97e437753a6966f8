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
 * The order that a lost try has left, if it has left any. It has to match in everything: one that another phone has
 * placed, taken for this one, would be a sale that is missing in the book. A second one can be seen there.
 */
export async function findLostOrder(
  lost: LostOrder,
  { owner, placedOrders }: WaitingSales,
): Promise<OrderDetail | undefined> {
  owner.insist()
  if (lost.orderId) return new OrderRepository().findDetails(lost.orderId)
  const known = await placedBeside(lost, placedOrders)
  owner.insist()
  if (!known) return undefined
  // Ten teas at one price are ten equal sales: the order of another one is not this one's.
  const taken = new Set(known.filter(({ sentAt }) => sentAt !== lost.sentAt).map(({ id }) => id))
  return findIfReadable(() => search(lost, taken))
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

/** Clocks are compared by whole seconds. */
const second = 1000
/** So long the back-end may take to place an order that the phone has given up. */
const longestDelay = 10_000
/** A try that ended after so long was one without an answer; a line that breaks ends it sooner. */
const longSilence = 30_000
/** So long after it was sent, such an order may still arrive: on a line that hangs, Android goes on sending what was given up. */
export const longestWay = 110_000
const pageSize = 50

/** The first one that matches: what another phone has sold alike came later, most likely. */
async function search(lost: LostOrder, taken: ReadonlySet<number>): Promise<OrderDetail | undefined> {
  for (const id of await placedMeanwhile(lost)) {
    const order = taken.has(id) ? undefined : await new OrderRepository().findDetails(String(id))
    if (order && holdsWhatWasSent(order, lost)) return order
  }
  return undefined
}

/** The orders of the same total that may come from the try, oldest first. Goes back from the newest to its time. */
async function placedMeanwhile(lost: LostOrder): Promise<number[]> {
  const orders = new OrderRepository()
  const found: number[] = []
  let oldest = Number.POSITIVE_INFINITY
  for (let offset = 0; ; ) {
    const page = await orders.getList(counterChannel, { offset, limit: pageSize, order_status: 'All' })
    const rows = page.filter(({ id = 0 }) => id < oldest)
    if (rows.length === 0) return found
    for (const { id = 0, created_at, discounted_price } of rows) {
      if (momentOf(created_at) < earliest(lost)) return found
      if (mayBeLeftBy(lost, created_at, discounted_price)) found.unshift(id)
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

/**
 * By the phone's clock, when the order may arrive at the latest. When the module was closed meanwhile, the phone's own sender has
 * ended by then.
 */
export function lastArrival({ sentAt, givenUpAt = sentAt + usualSilence, orderId }: LostOrder): number {
  if (orderId) return 0
  return givenUpAt - sentAt < longSilence ? givenUpAt : sentAt + longestWay
}

const earliest = ({ sentAt }: LostOrder) => atBackEnd(sentAt) - second

const holdsWhatWasSent = (order: OrderDetail, lost: LostOrder) => contentOf(order) === sentContent(lost)

function contentOf({ customer, items = [] }: OrderDetail): string {
  return textOf(
    customer?.id,
    items.map(({ sku_id, name, quantity }) => [sku_id ?? name, quantity]),
  )
}

function sentContent({ json }: LostOrder): string {
  const { customer_id, skus } = JSON.parse(json)
  const lines: { id: string | null; product_name: string; quantity: number }[] = JSON.parse(skus)
  return textOf(
    customer_id,
    lines.map(({ id, product_name, quantity }) => [id ?? product_name, quantity]),
  )
}

/** Who bought what, and how much of it. */
function textOf(customerId: string | null | undefined, lines: [goods: unknown, quantity: unknown][]): string {
  const texts = lines.map(([goods, quantity]) => `${goods}: ${Number(quantity)}`)
  return [customerId ?? '', ...texts.sort()].join('\n')
}
