import Big from 'big.js'
import type { OrderDiscount } from './order_form.ts'

export interface Order {
  id: number
  at: number
  customerId: string | undefined
  discount: OrderDiscount | undefined
  items: OrderItem[]
  payments: Payment[]
}

export interface OrderItem {
  id: number
  skuId: number | undefined
  name: string
  price: number
  /** For one unit, in taka. */
  discount: number
  vat: number
  quantity: number
}

export interface Payment {
  amount: number
  method: string
  at: number
}

/** All amounts of an order, exact to the paisa. VAT counts on what a line costs after its own discount. */
export function pricesOf({ items, discount, payments }: Order) {
  const sum = (amounts: Big[]) => amounts.reduce((total, amount) => total.plus(amount), new Big(0))
  const lines = items.map(item => new Big(item.price).minus(item.discount).times(item.quantity))
  const vat = sum(items.map((item, index) => lines[index]!.times(item.vat).div(100)))
  const products = sum(lines)
  const orderDiscount = discount?.isPercentage
    ? products.plus(vat).times(discount.amount).div(100)
    : new Big(discount?.amount ?? 0)
  const total = products.plus(vat).minus(orderDiscount).round(2)
  const paid = sum(payments.map(({ amount }) => new Big(amount)))
  return {
    original_price: toPaisa(sum(items.map(item => new Big(item.price).times(item.quantity)))),
    discounted_price_without_vat: toPaisa(products),
    promo_discount: 0,
    order_discount: toPaisa(orderDiscount),
    vat: toPaisa(vat),
    delivery_charge: 0,
    discounted_price: toPaisa(total),
    paid: toPaisa(paid),
    due: toPaisa(total.minus(paid)),
    product_discount: toPaisa(sum(items.map(item => new Big(item.discount).times(item.quantity)))),
  }
}

const toPaisa = (amount: Big) => amount.round(2).toNumber()
