import Big from 'big.js'
import { sum } from '../../../common/formats/decimals'
import { Owner } from '../../../common/host/owner'
import { LocalDatabase } from '../../../local_database/local_database'
import type { Product } from '../../catalogue/data/product'
import type { OrderDetail } from '../orders/order_detail'
import type { PadEntry } from './quick_sell_line'
import { Sale, type SaleCustomer, type SaleDiscount } from './sale'
import type { SaleLine } from './sale_line'
import {
  addLine,
  nameEntry,
  removeEntry,
  removeLine,
  replaceLine,
  sellEntry,
  sellProduct,
} from './sale_lines'
import { countTotals, dueOf } from './totals'

/**
 * The one door to the cart. All instances share the current cart, but for those of a page that shows one sale. Each
 * operation changes it before its first wait, so that whoever calls can count right after the call; storing it follows
 * behind, and only ever the current cart is stored, so that one that was cleared can't come back.
 */
export class Cart {
  static current = new Sale()
  /** The record that lies in the box; none after a new sale has begun. */
  static #stored: Sale | undefined

  /** For a page that shows the current sale: it changes that one, and never the one that may have followed it. */
  static ofShownSale(): Cart {
    return new Cart(Cart.current)
  }

  constructor(private readonly shownSale?: Sale) {}

  /** In memory only. */
  static forget() {
    Cart.current = new Sale()
    Cart.#stored = undefined
  }

  get sale(): Sale {
    return this.shownSale ?? Cart.current
  }

  /** False when another sale has taken the place of the one that is shown. */
  get isCurrent() {
    return this.sale === Cart.current
  }

  /** Opens the box ahead of its use. */
  async openBox(): Promise<void> {
    await LocalDatabase.openCart()
  }

  /** Takes up the stored cart, or begins an empty one. What this start has stored itself is in memory already. */
  async takeUpStored(): Promise<void> {
    const owner = Owner.current
    const [stored] = await LocalDatabase.records('posOrderJourneyBox')
    if (owner.hasLeft || Cart.#stored === this.sale) return
    Cart.#stored = stored
    Cart.current = stored ?? new Sale()
  }

  /** The next sale begins, also on a phone that can't delete the last one. */
  async clear(): Promise<void> {
    Cart.forget()
    void LocalDatabase.deleteCart()
  }

  /** The sale is paid or dropped. Another one that has taken its place meanwhile goes on. */
  async end(): Promise<void> {
    this.sale.hasEnded = true
    if (this.isCurrent) await this.clear()
  }

  async sell(product: Product): Promise<void> {
    sellProduct(product, this.sale)
    this.#put()
  }

  async addLine(line: SaleLine): Promise<void> {
    addLine(line, this.sale)
    this.#put()
  }

  async replaceLine(line: SaleLine): Promise<void> {
    replaceLine(line, this.sale)
    this.#put()
  }

  async removeLine(line: SaleLine): Promise<void> {
    removeLine(line, this.sale)
    this.#put()
  }

  /**
   * Writes the pad's entry into the line with this `skuId`, without one into a new line. Gives back the line, whose
   * `skuId` the next key needs.
   */
  async sellEntry(entry: PadEntry, skuId?: string): Promise<SaleLine> {
    const line = sellEntry(entry, this.sale, skuId)
    this.#put()
    return line
  }

  /** Changes nothing but the name of the pad's entry. */
  async nameEntry(name: string, skuId: string | undefined): Promise<void> {
    nameEntry(name, this.sale, skuId)
    this.#put()
  }

  async removeEntry(skuId: string | undefined): Promise<void> {
    removeEntry(this.sale, skuId)
    this.#put()
  }

  async setWholesale(isEnabled: boolean): Promise<void> {
    this.sale.isWholeSaleEnable = isEnabled
    await this.recount()
  }

  async setVat(isEnabled: boolean): Promise<void> {
    this.sale.isVatEnable = isEnabled
    await this.recount()
  }

  async recount(): Promise<void> {
    countTotals(this.sale).loadedOrder?.keepTotal(this.sale)
    this.#put()
  }

  async setDiscount(discount: SaleDiscount | undefined): Promise<void> {
    this.sale.discount = discount
    this.#put()
  }

  /** What is paid now, and with it what stays due; of an edited order, on top of what was paid before. */
  async setPayment(amount: number, method: string): Promise<void> {
    this.sale.paidAmount = amount
    this.sale.dueAmount = new Big(dueOf(this.sale)).minus(amount).toNumber()
    this.sale.paymentMethod = method
    this.#put()
  }

  /** The answer may come when the next sale has begun already: that one must not take the order for its own. */
  async setOrderId(orderId: string): Promise<void> {
    if (Cart.#stored !== this.sale) return
    this.sale.orderId = orderId
    this.#put()
  }

  async setCustomer(customer: SaleCustomer | undefined): Promise<Sale> {
    this.sale.customer = customer
    return this.#put()
  }

  /** Whether the customer was changed on the payment page. */
  async setCustomerChanged(isChanged: boolean): Promise<void> {
    this.sale.isCustomerUpdate = isChanged
    this.#put()
  }

  /** The one operation that waits first: the counter starts without its code. */
  async takeUpOrder(order: OrderDetail): Promise<void> {
    const { saleOfOrder } = await import('./sale_of_order')
    await this.replaceSale(saleOfOrder(order))
  }

  async replaceSale(sale: Sale): Promise<void> {
    Cart.current = sale
    this.#put()
  }

  get lineCount(): number {
    return this.#lines.length
  }

  /** Without VAT, order discount and wholesale prices. */
  get linesAmount(): number {
    const amounts = this.#lines.map(({ discountedPrice, quantity }) =>
      new Big(discountedPrice ?? 0).times(quantity ?? 0),
    )
    return sum(amounts).toNumber()
  }

  /** Whole units: 1.5 kg and 2.7 kg are 3. */
  get wholeUnits(): number {
    return this.#lines.reduce((units, { quantity }) => units + Math.trunc(quantity ?? 0), 0)
  }

  /** Whole units, and one for a line that holds less: half a kilogram alone is a sale. */
  get unitsAndParts(): number {
    return this.#lines.reduce((units, { quantity }) => units + Math.max(1, Math.trunc(quantity ?? 0)), 0)
  }

  /** The units that were added to a placed order. */
  get addedUnits(): number {
    const before = Math.trunc(this.sale.initialQuantity ?? 0)
    return Math.max(0, this.wholeUnits - before)
  }

  get hasVat(): boolean {
    return this.#lines.some(({ vatPercentage }) => (vatPercentage ?? 0) > 0)
  }

  get hasCustomer(): boolean {
    return this.sale.customer !== undefined
  }

  get #lines(): readonly SaleLine[] {
    return this.sale.products ?? []
  }

  /**
   * Stores the current cart in the place of any other. The first one of a sale gets its place once it holds something.
   * Nobody waits for the write: should it fail, that is reported with all that nobody caught, and the sale goes on.
   */
  #put(): Sale {
    const { sale } = this
    if (this.isCurrent && (Cart.#stored || sale.products || sale.customer)) {
      Cart.#stored = sale
      void LocalDatabase.replaceBox('posOrderJourneyBox', [sale])
    }
    return sale
  }
}
