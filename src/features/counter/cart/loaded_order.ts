import { changedOrderForm } from '../orders/order_form'
import type { Sale } from './sale'
import type { SaleLine } from './sale_line'

/** The content of a placed order as the back-end has it, without its payment. */
export class LoadedOrder {
  readonly #form
  readonly #total
  readonly #quantities

  constructor(sale: Sale) {
    this.#form = formOf(sale)
    this.#total = sale.totalAmount
    this.#quantities = new Map(sale.products?.map(({ orderSkuId, quantity }) => [orderSkuId, quantity]))
  }

  /** Returns the ordered quantity of a line, before any edit. Undefined for a line that was added later. */
  quantityOf({ orderSkuId }: SaleLine): number | undefined {
    return this.#quantities.get(orderSkuId)
  }

  isUnchangedIn(sale: Sale): boolean {
    return this.#form === formOf(sale)
  }

  /**
   * Restores the order's own total if nothing was edited. A total calculated from the lines lacks the promo.
   */
  restoreTotal(sale: Sale) {
    if (this.isUnchangedIn(sale)) sale.totalAmount = this.#total
  }
}

/** Returns true if the sale differs from the order at the back-end. */
export function isOrderChanged(sale: Sale): boolean {
  return !sale.loadedOrder?.isUnchangedIn(sale)
}

const formOf = (sale: Sale) => changedOrderForm(sale, { amount: 0, method: 'cod' }).json
