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
import { calculateTotals, dueOf } from './totals'

/**
 * Reads and changes the sale in the cart. All instances share the current sale, unless they were made for a
 * certain sale. The sale changes synchronously, so that the caller can use the new values at once, and is
 * stored in the background. Only the current sale is stored, so that a cleared one can't come back.
 */
export class Cart {
  static current = new Sale()
  /** The sale that is in the database. Undefined until a new sale is stored for the first time. */
  static #stored: Sale | undefined

  /** Returns a cart for a page that shows the current sale. It changes this sale only, never a later one. */
  static ofShownSale(): Cart {
    return new Cart(Cart.current)
  }

  constructor(private readonly shownSale?: Sale) {}

  /** Begins a new sale in memory. Leaves the stored sale in the database. */
  static forget() {
    Cart.current = new Sale()
    Cart.#stored = undefined
  }

  get sale(): Sale {
    return this.shownSale ?? Cart.current
  }

  /** False if another sale has replaced the one that the page shows. */
  get isCurrent() {
    return this.sale === Cart.current
  }

  /** Opens the database of the cart before the first sale needs it. */
  async openBox(): Promise<void> {
    await LocalDatabase.openCart()
  }

  /** Loads the stored sale, or begins a new one. Does nothing if the current sale is the stored one. */
  async takeUpStored(): Promise<void> {
    const owner = Owner.current
    const [stored] = await LocalDatabase.records('posOrderJourneyBox')
    if (owner.hasSignedOut || Cart.#stored === this.sale) return
    Cart.#stored = stored
    Cart.current = stored ?? new Sale()
  }

  /** Begins a new sale, even if the old one can't be deleted from the database. */
  clear() {
    Cart.forget()
    void LocalDatabase.deleteCart()
  }

  /** Marks the sale as paid or dropped. Clears the cart, unless it already contains another sale. */
  end() {
    this.sale.hasEnded = true
    if (this.isCurrent) this.clear()
  }

  sell(product: Product) {
    sellProduct(product, this.sale)
    this.#put()
  }

  addLine(line: SaleLine) {
    addLine(line, this.sale)
    this.#put()
  }

  replaceLine(line: SaleLine) {
    replaceLine(line, this.sale)
    this.#put()
  }

  removeLine(line: SaleLine) {
    removeLine(line, this.sale)
    this.#put()
  }

  /**
   * Writes the amount on the quick-sell pad into the line with this `skuId`, or into a new line. Returns the
   * line, whose `skuId` the caller needs for the next key press.
   */
  sellEntry(entry: PadEntry, skuId?: string): SaleLine {
    const line = sellEntry(entry, this.sale, skuId)
    this.#put()
    return line
  }

  nameEntry(name: string, skuId: string | undefined) {
    nameEntry(name, this.sale, skuId)
    this.#put()
  }

  removeEntry(skuId: string | undefined) {
    removeEntry(this.sale, skuId)
    this.#put()
  }

  setWholesale(isEnabled: boolean) {
    this.sale.isWholeSaleEnable = isEnabled
    this.recount()
  }

  /** Called when the owner switches VAT on or off. */
  setVat(isEnabled: boolean) {
    this.sale.isVatEnable = isEnabled
    this.sale.isVatKeptOff = !isEnabled
    this.recount()
  }

  /** Updates the totals after a change of the lines. VAT is on if a line has VAT, unless it is kept off. */
  recountWithVat() {
    const hasVat = this.#lines.some(({ vatPercentage }) => (vatPercentage ?? 0) > 0)
    this.sale.isVatEnable = hasVat && !this.sale.isVatKeptOff
    this.recount()
  }

  recount() {
    calculateTotals(this.sale).loadedOrder?.restoreTotal(this.sale)
    this.#put()
  }

  setDiscount(discount: SaleDiscount | undefined) {
    this.sale.discount = discount
    this.#put()
  }

  /** Sets the payment and the remaining due. For an edited order, `amount` excludes earlier payments. */
  setPayment(amount: number, method: string) {
    this.sale.paidAmount = amount
    this.sale.dueAmount = new Big(dueOf(this.sale)).minus(amount).toNumber()
    this.sale.paymentMethod = method
    this.#put()
  }

  /** Sets the order id from a reply. Does nothing if the next sale has begun: it must not get this id. */
  setOrderId(orderId: string) {
    if (Cart.#stored !== this.sale) return
    this.sale.orderId = orderId
    this.#put()
  }

  setCustomer(customer: SaleCustomer | undefined): Sale {
    this.sale.customer = customer
    return this.#put()
  }

  /** Stores whether the customer was changed on the payment page. */
  setCustomerChanged(isChanged: boolean) {
    this.sale.isCustomerUpdate = isChanged
    this.#put()
  }

  /** Puts a placed order into the cart. Not synchronous: the code for it isn't loaded with the counter. */
  async takeUpOrder(order: OrderDetail): Promise<void> {
    const { saleOfOrder } = await import('./sale_of_order')
    const sale = saleOfOrder(order)
    const { lostChange, orderId, previousPaidAmount: paid } = this.sale
    // If the owner has opened the same order again after a lost payment, that may still arrive.
    if (orderId === sale.orderId && paid === sale.previousPaidAmount) sale.lostChange = lostChange
    this.replaceSale(sale)
  }

  replaceSale(sale: Sale) {
    Cart.current = sale
    this.#put()
  }

  get lineCount(): number {
    return this.#lines.length
  }

  /** The price of all lines without VAT, order discount and wholesale prices. */
  get linesAmount(): number {
    const amounts = this.#lines.map(({ discountedPrice, quantity }) =>
      new Big(discountedPrice ?? 0).times(quantity ?? 0),
    )
    return sum(amounts).toNumber()
  }

  /** The number of whole units. 1.5 kg and 2.7 kg count as 3. */
  get wholeUnits(): number {
    return this.#lines.reduce((units, { quantity }) => units + Math.trunc(quantity ?? 0), 0)
  }

  /** Like `wholeUnits`, but a line counts as at least 1, so that half a kilogram shows the cart button. */
  get unitsForBadge(): number {
    return this.#lines.reduce((units, { quantity }) => units + Math.max(1, Math.trunc(quantity ?? 0)), 0)
  }

  /** The number of whole units that were added to a placed order. */
  get addedUnits(): number {
    const before = Math.trunc(this.sale.initialQuantity ?? 0)
    return Math.max(0, this.wholeUnits - before)
  }

  get hasCustomer(): boolean {
    return this.sale.customer !== undefined
  }

  get #lines(): readonly SaleLine[] {
    return this.sale.products ?? []
  }

  /**
   * Stores the sale if it is the current one. A new sale is stored once it has lines or a customer. Doesn't
   * wait for the database: if the write fails, the error is reported and the sale goes on.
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
