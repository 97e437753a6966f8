import { signal } from '@preact/signals'
import Big from 'big.js'
import { realText } from '../../../common/api/json_text'
import { StringExtension } from '../../../common/formats/all_extension'
import type { SaleLine } from '../cart/sale_line'

/** A line of a placed order with its three fields. What is typed goes into the line at once. */
export class EditedLine {
  readonly price = signal('')
  readonly discount = signal('')
  readonly quantity = signal('')
  /** What plus and minus count on from; a typed quantity doesn't change it. */
  #counted = 0

  constructor(readonly line: SaleLine) {
    this.fill()
  }

  /** Writes the fields anew from the line. */
  fill() {
    const { originalPrice = 0, discountAmount = 0, quantity = 0 } = this.line
    this.price.value = realText(originalPrice)
    this.discount.value = realText(discountAmount)
    this.quantity.value = realText(quantity)
    this.#counted = quantity
  }

  get isAtMaximum(): boolean {
    return this.#counted === this.line.maxQuantity
  }

  /** Nothing is the least: half a kilogram less one is no debt. */
  count(step: 1 | -1) {
    this.#counted = Math.max(0, new Big(this.#counted).plus(step).toNumber())
    this.line.quantity = this.#counted
    this.quantity.value = realText(this.#counted)
    this.price.value = realText(this.line.originalPrice ?? 0)
  }

  typeQuantity(text: string) {
    this.quantity.value = text
    this.line.quantity = numberOf(text)
  }

  /** The field takes nothing but the maximum. */
  refuseQuantity(text: string) {
    this.quantity.value = text
    this.quantity.value = realText(this.line.maxQuantity ?? 0)
  }

  typePrice(text: string) {
    this.price.value = text
    this.line.originalPrice = numberOf(text)
  }

  typeDiscount(text: string) {
    this.discount.value = text
    this.line.discountAmount = numberOf(text)
  }

  /** Below 0 when the discount is higher than the price. */
  get unitPrice(): number {
    const { originalPrice = 0, discountAmount = 0 } = this.line
    return new Big(originalPrice).minus(discountAmount).toNumber()
  }

  get total(): number {
    return new Big(this.unitPrice).times(this.line.quantity ?? 0).toNumber()
  }
}

/** An emptied field counts as 0, and so does a lone point. */
function numberOf(text: string): number {
  return StringExtension.toDouble(text) ?? 0
}
