import { changedOrderForm } from '../orders/order_form'
import type { Sale } from './sale'
import type { SaleLine } from './sale_line'

/** How a placed order stands at the back-end. What is paid makes no difference. */
export class LoadedOrder {
  readonly #form
  readonly #total
  readonly #quantities

  constructor(sale: Sale) {
    this.#form = formOf(sale)
    this.#total = sale.totalAmount
    this.#quantities = new Map(sale.products?.map(({ orderSkuId, quantity }) => [orderSkuId, quantity]))
  }

  /** The ordered quantity of a line, whatever the sale holds by now. Undefined for a line that was added since. */
  quantityOf({ orderSkuId }: SaleLine): number | undefined {
    return this.#quantities.get(orderSkuId)
  }

  isStillIn(sale: Sale): boolean {
    return this.#form === formOf(sale)
  }

  /** Counted from its lines, the order would lose the promo that it was billed with. */
  keepTotal(sale: Sale) {
    if (this.isStillIn(sale)) sale.totalAmount = this.#total
  }
}

/** Whether the cart holds another order than the back-end. */
export function isOrderChanged(sale: Sale): boolean {
  return !sale.loadedOrder?.isStillIn(sale)
}

const formOf = (sale: Sale) => changedOrderForm(sale, { amount: 0, method: 'cod' }).json
