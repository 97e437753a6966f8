import Big from 'big.js'
import { Owner } from '../../../common/host/owner'
import { LocalDatabase } from '../../../local_database/local_database'
import type { Product } from '../../catalogue/data/product'
import type { OrderDetail } from '../orders/order_detail'
import { DbPriceCalculation, getOrderDiscount, sum } from './db_price_calculation'
import { DbProductOperation } from './db_product_operation'
import { type PosOrderCustomer, type PosOrderDiscount, PosOrderJourney } from './pos_order_journey'
import type { PosOrderProduct } from './pos_order_product'
import type { QuickSellModel } from './quick_sell_line'

/**
 * The one door to the cart. All instances share the current cart, but for those of a page that shows one sale. Each
 * operation changes it before its first wait, so that whoever calls can count right after the call; storing it follows
 * behind, and only ever the current cart is stored, so that one that was cleared can't come back.
 */
export class Cart {
  static posOrderJourney = new PosOrderJourney()
  /** The record that lies in the box; none after a new sale has begun. */
  static #stored: PosOrderJourney | undefined

  /** For a page that shows the current sale: it changes that one, and never the one that may have followed it. */
  static ofShownSale(): Cart {
    return new Cart(Cart.posOrderJourney)
  }

  constructor(private readonly shownSale?: PosOrderJourney) {}

  /** In memory only. */
  static forgetCart() {
    Cart.posOrderJourney = new PosOrderJourney()
    Cart.#stored = undefined
  }

  get #cart() {
    return this.shownSale ?? Cart.posOrderJourney
  }

  /** False when another sale has taken the place of the one that is shown. */
  get isCurrent() {
    return this.#cart === Cart.posOrderJourney
  }

  /** Opens the box ahead of its use. */
  async initDatabase(): Promise<void> {
    await LocalDatabase.posOrderJourneyAdapters()
  }

  /** Takes up the stored cart, or begins an empty one. What this start has stored itself is in memory already. */
  async getPosOrderDatabaseData(): Promise<void> {
    const owner = Owner.current
    const [stored] = await LocalDatabase.getBoxes('posOrderJourneyBox')
    if (owner.hasLeft || Cart.#stored === this.#cart) return
    Cart.#stored = stored
    Cart.posOrderJourney = stored ?? new PosOrderJourney()
  }

  /** The next sale begins, also on a phone that can't delete the last one. */
  async clearOrderJourneyDatabase(): Promise<void> {
    Cart.forgetCart()
    void LocalDatabase.deleteFullTableAsync()
  }

  async setInventoryInfo(product: Product): Promise<PosOrderJourney> {
    DbProductOperation.setInventoryDataIntoDB(product, this.#cart)
    return this.#put()
  }

  async addDbItem(line: PosOrderProduct): Promise<void> {
    DbProductOperation.addSingleDBItem(line, this.#cart)
    this.#put()
  }

  async updateDbItem(line: PosOrderProduct): Promise<void> {
    DbProductOperation.updateSingleDBItem(line, this.#cart)
    this.#put()
  }

  async removeDbItem(line: PosOrderProduct): Promise<void> {
    DbProductOperation.removeSingleDBItem(line, this.#cart)
    this.#put()
  }

  /** Writes the pad's entry into the cart and gives back its line, whose `skuId` the next call needs. */
  async setQuickSellInfo(
    entry: QuickSellModel,
    isNewLine: boolean,
    skuId?: string,
  ): Promise<PosOrderProduct> {
    const line = isNewLine
      ? DbProductOperation.setQsUniqueIntoDb(entry, this.#cart)
      : DbProductOperation.setQsSameIntoDb(entry, this.#cart, skuId)
    this.#put()
    return line
  }

  /** Changes nothing but the name of the pad's entry. */
  async nameQuickSellItem(name: string, skuId: string | undefined): Promise<void> {
    DbProductOperation.nameQsLine(name, this.#cart, skuId)
    this.#put()
  }

  async removeQuickSellLastItem(skuId: string | undefined): Promise<PosOrderJourney> {
    DbProductOperation.removeQSLastItemIntoDatabase(this.#cart, skuId)
    return this.#put()
  }

  async setWholeSaleInfo(isEnabled: boolean): Promise<void> {
    this.#cart.isWholeSaleEnable = isEnabled
    await this.recount()
  }

  async setVatEnableInfo(isEnabled: boolean): Promise<void> {
    this.#cart.isVatEnable = isEnabled
    await this.recount()
  }

  async recount(): Promise<void> {
    DbPriceCalculation.getTotalPrice(this.#cart)
    this.#put()
  }

  async updateOrderDiscount(discount: PosOrderDiscount | undefined): Promise<void> {
    this.#cart.discount = discount
    this.#put()
  }

  /** What is paid now; of an edited order, on top of what was paid before. */
  async updateDueAmount(amount: number): Promise<void> {
    const { totalAmount, isOrderUpdate, previousPaidAmount } = this.#cart
    const paidBefore = isOrderUpdate ? previousPaidAmount : 0
    this.#cart.paidAmount = amount
    this.#cart.dueAmount = new Big(totalAmount ?? 0)
      .minus(paidBefore ?? 0)
      .minus(amount)
      .toNumber()
    this.#put()
  }

  async updatePaymentMethod(method: string): Promise<void> {
    this.#cart.paymentMethod = method
    this.#put()
  }

  /** Refuses a cart that is in no box: the order's reply has then come after the next sale began. */
  async updateOrderId(orderId: string): Promise<void> {
    if (Cart.#stored !== this.#cart) throw new Error('The cart is not stored')
    this.#cart.orderId = orderId
    this.#put()
  }

  async setCustomerInfo(customer: PosOrderCustomer | undefined): Promise<PosOrderJourney> {
    this.#cart.customer = customer
    return this.#put()
  }

  async updateCustomerUpdate(isChanged: boolean): Promise<void> {
    this.#cart.isCustomerUpdate = isChanged
    this.#put()
  }

  /** The one operation that waits first: the counter starts without its code. */
  async setOrderDataIntoDatabase(order: OrderDetail): Promise<void> {
    const { setOrderDataIntoDatabase } = await import('./placed_order_cart')
    await this.setWholeOrderJourney(setOrderDataIntoDatabase(order))
  }

  async setWholeOrderJourney(cart: PosOrderJourney): Promise<PosOrderJourney> {
    Cart.posOrderJourney = cart
    return this.#put()
  }

  get sale(): PosOrderJourney {
    return this.#cart
  }

  getProductsCount(): number {
    return this.#lines.length
  }

  /** Without VAT, order discount and wholesale prices. */
  getProductsAmount(): number {
    return this.#productsAmount.toNumber()
  }

  /** Whole units: 1.5 kg and 2.7 kg are 3. */
  getTotalProductWithQuantity(): number {
    return this.#lines.reduce((units, { quantity }) => units + Math.trunc(quantity ?? 0), 0)
  }

  /** Whole units, and one for a line that holds less: half a kilogram alone is a sale. */
  getUnitsAndParts(): number {
    return this.#lines.reduce((units, { quantity }) => units + Math.max(1, Math.trunc(quantity ?? 0)), 0)
  }

  /** The units that were added to a placed order. */
  getOrderUpdateProductsQuantity(): number {
    const before = Math.trunc(this.#cart.initialQuantity ?? 0)
    return Math.max(0, this.getTotalProductWithQuantity() - before)
  }

  /** What an edited order still costs. */
  getOrderUpdateProductsAmount(): number {
    const { previousPaidAmount, deliveryCharge, totalVat } = this.#cart
    return sum([this.#productsAmount, deliveryCharge?.deliveryAmount, totalVat])
      .minus(previousPaidAmount ?? 0)
      .minus(getOrderDiscount(this.#cart))
      .toNumber()
  }

  isVatAdded(): boolean {
    return this.#lines.some(({ vatPercentage }) => (vatPercentage ?? 0) > 0)
  }

  get hasCustomer(): boolean {
    return this.#cart.customer !== undefined
  }

  get #lines(): readonly PosOrderProduct[] {
    return this.#cart.products ?? []
  }

  get #productsAmount(): Big {
    return sum(
      this.#lines.map(({ discountedPrice, quantity }) => new Big(discountedPrice ?? 0).times(quantity ?? 0)),
    )
  }

  /**
   * Stores the current cart in the place of any other. The first one of a sale gets its place once it holds something.
   * Nobody waits for the write: should it fail, that is reported with all that nobody caught, and the sale goes on.
   */
  #put(): PosOrderJourney {
    const cart = this.#cart
    if (this.isCurrent && (Cart.#stored || cart.products || cart.customer)) {
      Cart.#stored = cart
      void LocalDatabase.replaceBox('posOrderJourneyBox', [cart])
    }
    return cart
  }
}
