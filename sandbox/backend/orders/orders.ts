import Big from 'big.js'
import type { Catalogue } from '../catalogue/catalogue.ts'
import { notFound, refuse } from '../refuse.ts'
import { type Customer, findCustomer } from './customers.ts'
import { type Order, type OrderItem, pricesOf } from './order.ts'
import type { LineForm, OrderForm } from './order_form.ts'
import { paidLater } from './payment_methods.ts'

/** The sales of one shop. What is sold leaves the shelf, and what is owed belongs to a customer. */
export class Orders {
  readonly #orders = new Map<number, Order>()

  constructor(
    private readonly catalogue: Catalogue,
    private readonly customers: readonly Customer[],
  ) {}

  get all(): Order[] {
    return [...this.#orders.values()]
  }

  find(id: number): Order {
    return this.#orders.get(id) ?? notFound('Order')
  }

  place(form: OrderForm, at = Date.now()): Order {
    const id = this.#orders.size + 1
    const order = { id, at, customerId: undefined, discount: undefined, items: [], payments: [] }
    return this.#change(order, form, at)
  }

  /** The form's lines take the place of the order's; what is paid now comes on top. */
  update(id: number, form: OrderForm): Order {
    return this.#change(this.find(id), form)
  }

  pay(id: number, amount: number, method: string, at = Date.now()) {
    const order = this.find(id)
    this.#keep({ ...order, payments: [...order.payments, { amount, method, at }] })
  }

  setCustomer(id: number, customerId: string | undefined) {
    this.#keep({ ...this.find(id), customerId })
  }

  #change(order: Order, form: OrderForm, at = Date.now()): Order {
    const changed: Order = {
      ...order,
      customerId: form.customerId,
      discount: form.discount,
      items: form.lines.map(line => this.#item(line, order.items)),
      payments: [...order.payments],
    }
    // Cash above the due goes back over the counter as change.
    const most = paidLater.has(form.method) ? 0 : Math.max(0, pricesOf(changed).due)
    const paid = Math.min(form.paid, most)
    if (paid !== 0) changed.payments.push({ amount: paid, method: form.method, at })
    this.#keep(changed)
    this.#moveStock(order.items, changed.items)
    return changed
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
    return { id: known?.id ?? this.catalogue.newId(), skuId, name, price, discount, vat, quantity }
  }

  /** Only the difference leaves the shelf, or comes back to it. */
  #moveStock(before: readonly OrderItem[], now: readonly OrderItem[]) {
    const sold = (items: readonly OrderItem[], id: number) =>
      items.filter(({ skuId }) => skuId === id).reduce((sum, { quantity }) => sum + quantity, 0)
    for (const id of new Set([...before, ...now].flatMap(({ skuId }) => skuId ?? []))) {
      const back = sold(before, id) - sold(now, id)
      if (back !== 0) this.catalogue.moveStock(id, back)
    }
  }
}
