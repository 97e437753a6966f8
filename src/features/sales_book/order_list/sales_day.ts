import { signal } from '@preact/signals'
import Big from 'big.js'
import { readNumber } from '../../../common/formats/amounts'
import type { OrderRow } from '../../counter/orders/order_row'

/** An order in the sales book, with the day on which it was placed. */
export interface ListedOrder {
  order: OrderRow
  day: SalesDay
}

/** The total of one day's orders, as far as they are loaded. */
export class SalesDay {
  readonly dayTotal = signal(0)
  readonly #counted = new Set<OrderRow>()
  #total = new Big(0)

  /** Adds an order to the total, unless it was added before. */
  count(order: OrderRow) {
    if (this.#counted.has(order)) return
    this.#counted.add(order)
    this.#total = this.#total.plus(readNumber(order.discounted_price) ?? 0)
    this.dayTotal.value = this.#total.toNumber()
  }
}
