import { computed, signal } from '@preact/signals'
import Big from 'big.js'
import type { Handle } from '../../../app/page_stack'
import { realText } from '../../../common/api/json_text'
import { eventBus } from '../../../common/events/event_bus'
import { CartChangeEvent } from '../../../common/events/reload_events'
import { readNumber, roundToPaisa } from '../../../common/formats/amounts'
import { toasts } from '../../../common/ui/toasts/toasts'
import { Cart } from '../cart/cart'
import type { SaleLine } from '../cart/sale_line'
import { unitPriceOf } from '../cart/totals'
import { askIfChanged } from '../parts/ask_if_changed'

/** The state of the form for a line of the cart. The line changes only when a valid form is saved. */
export class CartLineState {
  readonly #cart = Cart.ofShownSale()
  /** True if the cart is sold wholesale. `price` is then the wholesale price, and `discount` is ignored. */
  readonly isWholesale = this.#cart.sale.isWholeSaleEnable === true
  readonly quantity = signal('')
  readonly price = signal('')
  readonly discount = signal('')
  readonly name = signal('')
  /** The price of all units without VAT, for example ৳120.5. */
  readonly total = computed(() => {
    const discount = this.isWholesale ? 0 : readNumber(this.discount.value)
    const unitPrice = new Big(readNumber(this.price.value) ?? 0).minus(discount ?? 0)
    const total = unitPrice.times(readNumber(this.quantity.value) ?? 0)
    return `৳${realText(roundToPaisa(total.toNumber()))}`
  })
  readonly isSaveEnabled = signal(true)

  constructor(
    private readonly page: Handle<'Refresh'>,
    readonly line: SaleLine,
  ) {
    this.quantity.value = realText(line.quantity ?? 0)
    this.discount.value = realText(line.discountAmount ?? 0)
    this.name.value = line.productName ?? ''
    const unitPrice = unitPriceOf(line, this.isWholesale) ?? 0
    this.price.value = realText(this.isWholesale ? unitPrice : (line.originalPrice ?? unitPrice))
    const typed = [this.quantity, this.price, this.discount, this.name]
    askIfChanged(page, () => typed.map(text => text.peek()))
  }

  plus = () => {
    if (this.#units < (this.line.maxQuantity ?? 1000)) this.#count(1)
  }

  /** Subtracts 1, but stops at 0: half a kilogram becomes 0. */
  minus = () => this.#count(-Math.min(1, this.#units))

  changeQuantity = (text: string) => {
    this.quantity.value = text
  }

  changePrice = (text: string) => {
    this.price.value = text
    // Only enables the button. A price that is lower than the discount is refused when the form is saved.
    if (this.#discountFits()) this.isSaveEnabled.value = true
  }

  changeDiscount = (text: string) => {
    this.discount.value = text
    this.isSaveEnabled.value = this.#discountFits()
  }

  /** Saves the line and closes the page. The cart page updates the totals. */
  save = () => {
    if (!this.isSaveEnabled.value) return
    const quantity = readNumber(this.quantity.value)
    const price = readNumber(this.price.value)
    const discount = this.isWholesale ? 0 : readNumber(this.discount.value)
    if (quantity === undefined || price === undefined || discount === undefined || discount > price) {
      toasts.showWarning('Please Give Valid Input')
      return
    }
    const { line } = this
    line.quantity = quantity
    // The back-end refuses a line without a name, so the old name stays.
    if (this.name.value.trim()) line.productName = this.name.value
    if (this.isWholesale) {
      if (price !== unitPriceOf(line, true)) line.wholeSalePrice = price
    } else {
      line.originalPrice = price
      line.discountAmount = discount
      line.discountedPrice = new Big(price).minus(discount).toNumber()
    }
    if (quantity === 0) this.#cart.removeLine(line)
    else this.#cart.replaceLine(line)
    eventBus.fire(new CartChangeEvent())
    this.page.close('Refresh')
  }

  get #units(): number {
    return readNumber(this.quantity.peek()) ?? 0
  }

  #count(step: number) {
    this.quantity.value = realText(new Big(this.#units).plus(step).toNumber())
  }

  /** Returns true if there is a price and it covers the discount. An empty discount counts as 0. */
  #discountFits(): boolean {
    const price = readNumber(this.price.value)
    const discount = readNumber(this.discount.value || '0')
    return price !== undefined && discount !== undefined && discount <= price
  }
}
