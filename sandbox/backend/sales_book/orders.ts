import Big from 'big.js'
import type { Catalogue } from '../catalogue/catalogue.ts'
import { type Customer, findCustomer } from '../counter/customers.ts'
import type { LineForm, OrderForm } from '../counter/order_form.ts'
import { paidLater } from '../counter/payment_methods.ts'
import { notFound, Refusal, refuse } from '../refuse.ts'
import { isOff, type LogEntry, type Order, type OrderItem, pricesOf } from './order.ts'

/** The statuses that can follow each status of an online order. */
const nextStatuses: Record<string, readonly string[]> = {
  Pending: ['Processing', 'Declined'],
  Processing: ['Shipped', 'Cancelled'],
  Shipped: ['Picked up', 'Completed', 'Cancelled'],
}

export const statuses = [...Object.keys(nextStatuses), 'Picked up', 'Completed', 'Cancelled', 'Declined']

/** The orders of one shop. They change the stock, and an order with a due needs a customer. */
export class Orders {
  readonly #orders = new Map<number, Order>()
  /** The time when the stock was counted. Older orders no longer change the stock. */
  readonly #countedAt = Date.now()
  #lastId = 0

  constructor(
    private readonly catalogue: Catalogue,
    private readonly customers: readonly Customer[],
  ) {}

  get all(): Order[] {
    return [...this.#orders.values()]
  }

  /** All orders except those that the shop started with. */
  get sinceOpening(): Order[] {
    return this.all.filter(({ at }) => at >= this.#countedAt)
  }

  find(id: number): Order {
    return this.#orders.get(id) ?? notFound('Order')
  }

  /** Places an order. `origin` contains the fields that differ from a sale at the counter. */
  place(form: OrderForm, at = Date.now(), origin: Partial<Order> = {}): Order {
    const order: Order = {
      id: this.#lastId + 1,
      at,
      channelId: 1,
      status: 'Completed',
      customerId: undefined,
      discount: undefined,
      items: [],
      payments: [],
      log: [],
      ...origin,
    }
    const placed = this.#change(order, form, at)
    this.#lastId = placed.id
    return placed
  }

  /** Replaces the order's lines. What is paid now is added to the earlier payments. */
  update(id: number, form: OrderForm): Order {
    const order = this.find(id)
    if (isOff(order)) refuse('The order has been cancelled.')
    return this.#change(order, form)
  }

  pay(id: number, amount: number, method: string, at = Date.now()) {
    const order = this.find(id)
    const payments = [...order.payments, { amount, method, at }]
    this.#keep({ ...order, payments, log: this.#logged(order, 'payment', undefined, amount, at) })
  }

  setCustomer(id: number, customerId: string | undefined) {
    this.#keep({ ...this.find(id), customerId })
  }

  setNote(id: number, note: string) {
    this.#keep({ ...this.find(id), note })
  }

  setStatus(id: number, status: string) {
    const order = this.find(id)
    if (!nextStatuses[order.status]?.includes(status)) {
      refuse(`The order is ${order.status} and can't become ${status}.`)
    }
    const changed = { ...order, status, log: this.#logged(order, 'status_update', order.status, status) }
    this.#keep(changed)
    if (isOff(changed)) this.#moveStock(order.items, [])
  }

  /** Books the courier for an online order. */
  bookCourier(id: number, requestId: string) {
    const order = this.find(id)
    if (!order.delivery) refuse('The order needs no delivery.')
    this.#keep({ ...order, delivery: { ...order.delivery, method: 'paperfly', requestId } })
  }

  switchPaymentLink(linkId: number, isActive: boolean) {
    const order = this.all.find(({ paymentLink }) => paymentLink?.id === linkId) ?? notFound('Payment link')
    this.#keep({ ...order, paymentLink: { ...order.paymentLink!, isActive } })
  }

  remove(id: number) {
    const order = this.find(id)
    if (order.delivery?.requestId) {
      const message = 'কুরিয়ারে থাকা অর্ডার ডিলিট করা যাবে না'
      throw new Refusal(200, message, { code: 400, message })
    }
    this.#orders.delete(id)
    if (!isOff(order)) this.#moveStock(order.items, [])
  }

  #change(order: Order, form: OrderForm, at = Date.now()): Order {
    const changed: Order = {
      ...order,
      customerId: form.customerId,
      discount: form.discount,
      items: form.lines.map(line => this.#item(line, order.items)),
      payments: [...order.payments],
    }
    const isNew = order.items.length === 0
    const before = isNew ? undefined : pricesOf(order).discounted_price
    if (!isNew && !isSameBargain(order, changed)) changed.promo = undefined
    const { discounted_price: total, due } = pricesOf(changed)
    if (total !== before) changed.log = this.#logged(changed, 'price_update', before, total, at)
    // Cash above the due is given back as change, so it isn't part of the payment.
    const most = paidLater.has(form.method) ? 0 : Math.max(0, due)
    const paid = Math.min(form.paid, most)
    if (paid !== 0) {
      changed.payments.push({ amount: paid, method: form.method, at })
      changed.log = this.#logged(changed, 'payment', undefined, paid, at)
    }
    if (form.method === 'payment_link') {
      changed.paymentLink = { id: this.catalogue.newId(), isActive: true, amount: due, at }
    }
    this.#keep(changed)
    if (at >= this.#countedAt) this.#moveStock(order.items, changed.items)
    return changed
  }

  #logged(
    { log }: Order,
    type: LogEntry['type'],
    before: LogEntry['before'],
    now: LogEntry['now'],
    at = Date.now(),
  ): LogEntry[] {
    return [{ id: this.catalogue.newId(), type, before, now, at }, ...log]
  }

  #keep(order: Order) {
    const { discounted_price: total, due } = pricesOf(order)
    if (order.customerId !== undefined) findCustomer(this.customers, order.customerId)
    if (total < 0) refuse('The discount may not be greater than the price.')
    if (due > 0 && order.customerId === undefined) refuse('An order with a due needs a customer.')
    this.#orders.set(order.id, order)
  }

  #item(line: LineForm, former: readonly OrderItem[]): OrderItem {
    if (line.skuId !== undefined && !this.catalogue.findSku(line.skuId)) {
      refuse('The selected sku id is invalid.')
    }
    const known = former.find(({ id }) => id === line.orderSkuId)
    if (line.orderSkuId !== undefined && !known) refuse('The selected order sku id is invalid.')
    const { skuId, name, price, vat, quantity } = line
    const discount = line.isPercentage
      ? new Big(price).times(line.discount).div(100).toNumber()
      : line.discount
    const id = known?.id ?? this.catalogue.newId()
    return { id, skuId, name: name.trim(), price, discount, vat, quantity }
  }

  /** Changes the stock by the difference between the former and the new lines. */
  #moveStock(before: readonly OrderItem[], now: readonly OrderItem[]) {
    const sold = (items: readonly OrderItem[], id: number) =>
      items.filter(({ skuId }) => skuId === id).reduce((sum, { quantity }) => sum + quantity, 0)
    for (const id of new Set([...before, ...now].flatMap(({ skuId }) => skuId ?? []))) {
      const back = sold(before, id) - sold(now, id)
      if (back !== 0) this.catalogue.moveStock(id, back)
    }
  }
}

/**
 * Returns true if the goods and the discount are unchanged. The order then keeps its promo. The module sends
 * a percentage back as an amount, so the discount may differ by a fraction.
 */
function isSameBargain(before: Order, now: Order): boolean {
  const [former, latter] = [before, now].map(order => pricesOf(order).order_discount)
  const difference = new Big(former!).minus(latter!).abs()
  return JSON.stringify(before.items) === JSON.stringify(now.items) && difference.lte(0.01)
}
