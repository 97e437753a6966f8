import Big from 'big.js'
import type { OrderDiscount } from '../counter/order_form.ts'

export interface Order {
  id: number
  at: number
  /** 1 for the counter, 2 for the online store. */
  channelId: 1 | 2
  status: string
  customerId: string | undefined
  discount: OrderDiscount | undefined
  promo?: { code: string; amount: number } | undefined
  /** Undefined for a sale at the counter. */
  delivery?: Delivery
  note?: string
  items: OrderItem[]
  payments: Payment[]
  paymentLink?: { id: number; isActive: boolean; amount: number; at: number }
  /** Newest first. */
  log: LogEntry[]
}

export interface Delivery {
  method: 'own_delivery' | 'paperfly'
  /** Undefined until the courier is booked. */
  requestId?: string
  charge: number
}

export interface OrderItem {
  id: number
  skuId: number | undefined
  name: string
  price: number
  /** The discount for one unit, in taka. */
  discount: number
  vat: number
  quantity: number
}

export interface Payment {
  amount: number
  method: string
  at: number
}

export interface LogEntry {
  id: number
  type: 'status_update' | 'price_update' | 'payment'
  /** The former status, or the former amount in taka. */
  before: string | number | undefined
  now: string | number
  at: number
}

/** Returns true if an order was cancelled or declined. In both cases its goods are back in stock. */
export const isOff = ({ status }: Order) => status === 'Cancelled' || status === 'Declined'

/** Calculates all amounts of an order, exact to the paisa. VAT applies to a line after its own discount. */
export function pricesOf({ items, discount, promo, delivery, payments }: Order) {
  const sum = (amounts: Big[]) => amounts.reduce((total, amount) => total.plus(amount), new Big(0))
  const lines = items.map(item => new Big(item.price).minus(item.discount).times(item.quantity))
  const vat = sum(items.map((item, index) => lines[index]!.times(item.vat).div(100)))
  const products = sum(lines)
  const bill = products.plus(vat).plus(delivery?.charge ?? 0)
  const orderDiscount = discount?.isPercentage
    ? bill.times(discount.amount).div(100)
    : new Big(discount?.amount ?? 0)
  const total = bill
    .minus(orderDiscount)
    .minus(promo?.amount ?? 0)
    .round(2)
  const paid = sum(payments.map(({ amount }) => new Big(amount)))
  return {
    original_price: toPaisa(sum(items.map(item => new Big(item.price).times(item.quantity)))),
    discounted_price_without_vat: toPaisa(products),
    promo_discount: promo?.amount ?? 0,
    order_discount: toPaisa(orderDiscount),
    vat: toPaisa(vat),
    delivery_charge: delivery?.charge ?? 0,
    discounted_price: toPaisa(total),
    paid: toPaisa(paid),
    due: toPaisa(total.minus(paid)),
    product_discount: toPaisa(sum(items.map(item => new Big(item.discount).times(item.quantity)))),
  }
}

const toPaisa = (amount: Big) => amount.round(2).toNumber()
