import Big from 'big.js'
import type { Catalogue } from '../catalogue/catalogue.ts'
import type { Batch } from '../catalogue/product.ts'
import { isOff, type Order, pricesOf } from '../sales_book/order.ts'
import type { Orders } from '../sales_book/orders.ts'
import type { Book, Entry } from './book.ts'

/** Added to the id of an order, so that its entry never has the same id as another entry of the book. */
const firstSaleId = 1_000_000

/** Adds an entry to the book for everything that the shop sells or buys from now on. */
export function bookTrade(book: Book, orders: Orders, catalogue: Catalogue) {
  book.sales = () => orders.sinceOpening.filter(order => !isOff(order)).map(saleOf)
  catalogue.onBought = (batch, product) => book.keep(purchaseOf(batch, product, book.newId()))
}

function saleOf(order: Order): Entry {
  const { discounted_price: amount, paid } = pricesOf(order)
  return {
    id: firstSaleId + order.id,
    kind: 'income',
    amount,
    cleared: Math.min(paid, amount),
    from: order.channelId === 1 ? 'pos_sales' : 'online_sales',
    to: order.payments.some(({ method }) => method !== 'cod') ? 'mobile_wallet' : 'cash',
    at: order.at,
    note: order.note ?? null,
    customerId: order.customerId ?? null,
    attachments: [],
    isFixed: true,
  }
}

function purchaseOf({ stock, cost, accounting }: Batch, product: string, id: number): Entry {
  const amount = new Big(stock).times(cost).round(2).toNumber()
  return {
    id,
    kind: 'expense',
    amount,
    cleared: accounting.transaction_type === 'due' ? (accounting.amount_cleared ?? 0) : amount,
    from: accounting.from_account ?? 'cash',
    to: 'goods',
    at: Date.now(),
    note: product,
    customerId: accounting.supplier_id,
    attachments: [],
    isFixed: true,
  }
}
