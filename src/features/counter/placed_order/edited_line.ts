import { computed, signal } from '@preact/signals'
import Big from 'big.js'
import { realText } from '../../../common/api/json_text'
import { readNumber } from '../../../common/formats/amounts'
import { SaleLine } from '../cart/sale_line'

/** The text fields for a line of a placed order. `line` isn't changed; `changed` has the typed values. */
export class EditedLine {
  readonly price = signal('')
  readonly discount = signal('')
  readonly quantity = signal('')
  readonly units = computed(() => numberOf(this.quantity.value))
  /** The price after the discount. Negative if the discount is higher than the price. */
  readonly unitPrice = computed(() =>
    new Big(numberOf(this.price.value)).minus(numberOf(this.discount.value)).toNumber(),
  )
  readonly total = computed(() => new Big(this.unitPrice.value).times(this.units.value).toNumber())
  /** True if the quantity has reached `maxQuantity`. */
  readonly isFull = computed(() => this.units.value >= this.maxQuantity)
  /** The quantity that plus and minus change. Typing a quantity changes it only if `maxQuantity` is given. */
  #counted = 0

  constructor(
    readonly line: SaleLine,
    /** The highest quantity that is available at the price of this line. */
    private readonly maxQuantity = Number.POSITIVE_INFINITY,
  ) {
    this.price.value = realText(line.originalPrice ?? 0)
    this.discount.value = realText(line.discountAmount ?? 0)
    this.#count(line.quantity ?? 0)
  }

  /** The texts of the three fields. */
  get typed() {
    return [this.price, this.discount, this.quantity].map(text => text.peek())
  }

  /** A copy of the line with the typed values. */
  get changed(): SaleLine {
    return Object.assign(new SaleLine(), this.line, {
      originalPrice: numberOf(this.price.peek()),
      discountAmount: numberOf(this.discount.peek()),
      discountedPrice: this.unitPrice.peek(),
      quantity: this.units.peek(),
    })
  }

  /**
   * Sets the typed quantity. If it is higher than `maxQuantity`, shows `maxQuantity` instead and returns
   * false.
   */
  typeQuantity(text: string): boolean {
    // A refused quantity is set as well: the field is only rendered again if its text has changed.
    this.quantity.value = text
    const units = this.units.peek()
    if (units > this.maxQuantity) {
      this.#count(this.maxQuantity)
      return false
    }
    // With 3 typed and 5 available, plus then gives 4.
    if (this.maxQuantity !== Number.POSITIVE_INFINITY) this.#counted = units
    return true
  }

  /** Adds or subtracts 1, but stops at `maxQuantity` and at 0: half a kilogram minus 1 is 0. */
  count(step: 1 | -1) {
    const units = new Big(this.#counted).plus(step).toNumber()
    this.#count(Math.min(this.maxQuantity, Math.max(0, units)))
    this.price.value = realText(numberOf(this.price.peek()))
  }

  /** Makes plus and minus continue from the typed quantity. */
  countTyped() {
    this.#count(this.units.peek())
  }

  #count(units: number) {
    this.#counted = units
    this.quantity.value = realText(units)
  }
}

/** Returns the number in a field. An empty text and "." count as 0. */
function numberOf(text: string): number {
  return readNumber(text) ?? 0
}
