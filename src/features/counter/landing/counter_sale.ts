import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { eventBus } from '../../../common/events/event_bus'
import { CartChangeEvent } from '../../../common/events/reload_events'
import { FBAddToCart } from '../../../common/host/analytics/fb_add_to_cart'
import type { Product } from '../../catalogue/data/product'
import { KeptSellSettings } from '../../settings/data/kept_sell_settings'
import { Cart } from '../cart/cart'
import type { Sale, SaleCustomer } from '../cart/sale'
import { dueOf } from '../cart/totals'
import { hasPayableBill } from '../parts/has_payable_bill'
import { pickCustomer } from '../parts/pick_customer'

/** One sale after the other, put together in the one cart that all screens of a sale share, and the ways on to these. */
export class CounterSale {
  /** Of a placed order, those that are new. */
  readonly units = signal(0)
  readonly totalAmount = signal(0)
  readonly hasCustomer = signal(false)
  /** Another number is another sale. */
  readonly number = signal(0)
  /** The last sale that wasn't placed: it may have to wait for a network. */
  readonly lastUnplaced = signal(0)
  readonly #cart = new Cart()
  #sale: Sale | undefined
  /** A placed order as it came to the counter. */
  #before: { units: number; isVatOn: boolean } | undefined
  /** For quick sales; what lies in the cart keeps the VAT it came with. */
  #quickSellVat = 0

  /** `page` is the counter. */
  constructor(
    private readonly page: Handle<boolean>,
    /** More is added to a placed order. */
    readonly isOrderUpdate: boolean,
  ) {
    page.onUncovered(this.#takeUp)
  }

  /** A new sale begins with an empty cart, at once, whatever an earlier one has left there. */
  async begin(): Promise<void> {
    const isVatKnown = this.readQuickSellVat()
    if (this.isOrderUpdate) {
      await this.#cart.takeUpStored()
      this.#sale = this.#cart.sale
      this.#before = { units: this.#cart.wholeUnits, isVatOn: this.#sale.isVatEnable === true }
      this.#recount()
    } else {
      void this.#cart.clear()
      this.#sale = this.#cart.sale
      this.#show()
      await this.#cart.openBox()
    }
    await isVatKnown
  }

  async readQuickSellVat(): Promise<void> {
    this.#quickSellVat = await new KeptSellSettings().getQuickSellVat()
  }

  addProduct(product: Product) {
    void this.#cart.sell(product)
    this.#recount()
  }

  /** Gives the entry's `skuId`. Without one, or when its line has gone, the entry gets a line of its own. */
  async addQuickSellItem(name: string, price: number, skuId?: string): Promise<string | undefined> {
    const entry = { name, price, vatPercentage: this.#quickSellVat }
    const line = this.#cart.sellEntry(entry, skuId)
    this.#recount()
    return (await line).skuId
  }

  nameQuickSellItem(name: string, skuId: string | undefined) {
    void this.#cart.nameEntry(name, skuId)
  }

  removeQuickSellItem(skuId: string | undefined) {
    void this.#cart.removeEntry(skuId)
    this.#recount()
  }

  setCustomer(customer: SaleCustomer | undefined) {
    void this.#cart.setCustomer(customer)
    this.#show()
  }

  async pickCustomer(): Promise<void> {
    const customer = await pickCustomer()
    if (customer) this.setCustomer(customer)
  }

  openCart = async () => {
    if (this.#cart.sale.isOrderUpdate) this.page.close(true)
    else await this.#goTo('PosOrderCartView')
  }

  openPayment = async () => {
    const cart = this.#cart.sale
    if (cart.isOrderUpdate) return this.page.close(true)
    if (this.#cart.lineCount === 0) return
    await this.#cart.recount()
    if (!hasPayableBill(cart)) return
    void new FBAddToCart('salePaymentOpened', this.#cart.lineCount, this.#cart.linesAmount).buildEvent()
    await this.#goTo('PosOrderPaymentView')
  }

  async #goTo(screen: 'PosOrderCartView' | 'PosOrderPaymentView') {
    await openScreen(screen).result
    this.#recount()
  }

  /**
   * The next sale begins when this one was finished or dropped. Else it goes on, also when a placed order has been in the
   * cart meanwhile, opened from the sales book.
   */
  readonly #takeUp = () => {
    const sale = this.#sale
    if (!sale) return
    if (sale.hasEnded) {
      this.number.value += 1
      if (!sale.orderId) this.lastUnplaced.value = this.number.value
      void this.begin()
    } else if (sale !== this.#cart.sale) {
      // That may have been this sale's own order, and the customer have its payment link by now.
      if (sale.orderId) sale.openPayments = (sale.openPayments ?? 0) + 1
      void this.#cart.replaceSale(sale)
      this.#recount()
      eventBus.fire(new CartChangeEvent())
    }
  }

  /** VAT counts again as soon as a line bears some. A placed order keeps its choice until something is added. */
  #recount() {
    const { hasVat, wholeUnits } = this.#cart
    void this.#cart.setVat(this.#before?.units === wholeUnits ? this.#before.isVatOn : hasVat)
    this.#show()
  }

  #show() {
    const cart = this.#cart
    this.units.value = this.isOrderUpdate ? cart.addedUnits : cart.unitsAndParts
    this.totalAmount.value = this.isOrderUpdate ? dueOf(cart.sale) : cart.linesAmount
    this.hasCustomer.value = cart.hasCustomer
  }
}
