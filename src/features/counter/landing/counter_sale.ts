import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { eventBus } from '../../../common/events/event_bus'
import { CartChangeEvent } from '../../../common/events/reload_events'
import { FBAddToCart } from '../../../common/host/analytics/fb_add_to_cart'
import type { Product } from '../../catalogue/data/product'
import { CachedSellSettings } from '../../settings/data/cached_sell_settings'
import { Cart } from '../cart/cart'
import type { Sale, SaleCustomer } from '../cart/sale'
import { dueOf } from '../cart/totals'
import { hasPayableBill } from '../parts/has_payable_bill'
import { pickCustomer } from '../parts/pick_customer'

/** The current sale of the counter. Also opens its cart and payment pages, and begins the next sale. */
export class CounterSale {
  /** The number of units in the cart. For a placed order, only the added ones. */
  readonly units = signal(0)
  readonly totalAmount = signal(0)
  readonly hasCustomer = signal(false)
  /** Changes with each new sale. */
  readonly saleNumber = signal(0)
  /** Changes when a sale has ended without an order. That sale may be in the queue. */
  readonly lastUnplaced = signal(0)
  readonly #cart = new Cart()
  #sale: Sale | undefined
  /** The VAT percentage of new quick sales. Lines that are already in the cart keep theirs. */
  #quickSellVat = 0

  constructor(
    private readonly page: Handle<boolean>,
    /** True if the counter was opened to add products to a placed order. */
    readonly isOrderUpdate: boolean,
  ) {
    page.onUncovered(this.#restoreOrBeginNext)
  }

  /** Clears the cart for a new sale before the first tap is possible. Keeps a placed order in the cart. */
  async begin(): Promise<void> {
    const isVatKnown = this.readQuickSellVat()
    if (this.isOrderUpdate) await this.#cart.takeUpStored()
    else this.#cart.clear()
    this.#sale = this.#cart.sale
    this.#show()
    await this.#cart.openBox()
    await isVatKnown
  }

  async readQuickSellVat(): Promise<void> {
    this.#quickSellVat = await new CachedSellSettings().getQuickSellVat()
  }

  addProduct(product: Product) {
    this.#cart.sell(product)
    this.#recount()
  }

  /** Changes the line with this `skuId`, or adds a line if there is none. Returns the line's `skuId`. */
  addQuickSellItem(name: string, price: number, skuId?: string): string | undefined {
    const entry = { name, price, vatPercentage: this.#quickSellVat }
    const line = this.#cart.sellEntry(entry, skuId)
    this.#recount()
    return line.skuId
  }

  nameQuickSellItem(name: string, skuId: string | undefined) {
    this.#cart.nameEntry(name, skuId)
  }

  removeQuickSellItem(skuId: string | undefined) {
    this.#cart.removeEntry(skuId)
    this.#recount()
  }

  setCustomer(customer: SaleCustomer | undefined) {
    this.#cart.setCustomer(customer)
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
    this.#cart.recount()
    if (!hasPayableBill(cart)) return
    void new FBAddToCart('salePaymentOpened', this.#cart.lineCount, this.#cart.linesAmount).send()
    await this.#goTo('PosOrderPaymentView')
  }

  async #goTo(screen: 'PosOrderCartView' | 'PosOrderPaymentView') {
    await openScreen(screen).result
    this.#recount()
  }

  /**
   * Called when the owner returns. Begins the next sale if the current one has ended. Otherwise restores it,
   * since the sales book may have put a placed order into the cart.
   */
  readonly #restoreOrBeginNext = () => {
    const sale = this.#sale
    if (!sale) return
    if (sale.hasEnded) {
      this.saleNumber.value += 1
      if (!sale.orderId) this.lastUnplaced.value = this.saleNumber.value
      void this.begin()
    } else if (sale !== this.#cart.sale) {
      this.#cart.replaceSale(sale)
      this.#recount()
      eventBus.fire(new CartChangeEvent())
    }
  }

  #recount() {
    this.#cart.recountWithVat()
    this.#show()
  }

  #show() {
    const cart = this.#cart
    this.units.value = this.isOrderUpdate ? cart.addedUnits : cart.unitsForBadge
    this.totalAmount.value = this.isOrderUpdate ? dueOf(cart.sale) : cart.linesAmount
    this.hasCustomer.value = cart.hasCustomer
  }
}
