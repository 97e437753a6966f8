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

  constructor(
    readonly line: SaleLine,
    /** The highest quantity that is available at the price of this line. */
    private readonly maxQuantity = Number.POSITIVE_INFINITY,
  ) {
    this.price.value = realText(line.originalPrice ?? 0)
    this.discount.value = realText(line.discountAmount ?? 0)
    this.quantity.value = realText(line.quantity ?? 0)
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
    const isAvailable = this.units.peek() <= this.maxQuantity
    if (!isAvailable) this.quantity.value = realText(this.maxQuantity)
    return isAvailable
  }

  /** Adds or subtracts 1, but stops at `maxQuantity` and at 0: half a kilogram minus 1 is 0. */
  count(step: 1 | -1) {
    const units = new Big(this.units.peek()).plus(step).toNumber()
    this.quantity.value = realText(Math.min(this.maxQuantity, Math.max(0, units)))
    this.price.value = realText(numberOf(this.price.peek()))
  }
}

/** Returns the number in a field. An empty text and "." count as 0. */
function numberOf(text: string): number {
  return readNumber(text) ?? 0
}
