import { computed, signal } from '@preact/signals'
import Big from 'big.js'
import { realText } from '../../../common/api/json_text'
import { readNumber } from '../../../common/formats/amounts'
import { SaleLine } from '../cart/sale_line'

/** A line of a placed order with its three fields. The line itself stays as it was: `changed` is what they make of it. */
export class EditedLine {
  readonly price = signal('')
  readonly discount = signal('')
  readonly quantity = signal('')
  readonly units = computed(() => numberOf(this.quantity.value))
  /** Below 0 when the discount is higher than the price. */
  readonly unitPrice = computed(() =>
    new Big(numberOf(this.price.value)).minus(numberOf(this.discount.value)).toNumber(),
  )
  readonly total = computed(() => new Big(this.unitPrice.value).times(this.units.value).toNumber())
  /** Whether the field shows all the units that can be had at the price of this line. */
  readonly isFull = computed(() => this.units.value >= this.most)
  /** What plus and minus count on from. A typed quantity changes it only where `most` limits the line. */
  #counted = 0

  constructor(
    readonly line: SaleLine,
    /** How many units can be had at the price of this line. */
    private readonly most = Number.POSITIVE_INFINITY,
  ) {
    this.price.value = realText(line.originalPrice ?? 0)
    this.discount.value = realText(line.discountAmount ?? 0)
    this.#count(line.quantity ?? 0)
  }

  /** The texts of its fields. */
  get typed() {
    return [this.price, this.discount, this.quantity].map(text => text.peek())
  }

  /** As it would be sold. */
  get changed(): SaleLine {
    return Object.assign(new SaleLine(), this.line, {
      originalPrice: numberOf(this.price.peek()),
      discountAmount: numberOf(this.discount.peek()),
      discountedPrice: this.unitPrice.peek(),
      quantity: this.units.peek(),
    })
  }

  /** Returns whether the typed quantity can be had. If not, the field shows `most`. */
  typeQuantity(text: string): boolean {
    // Also a quantity that is refused: the field is drawn again only after its text has changed.
    this.quantity.value = text
    const units = this.units.peek()
    if (units > this.most) {
      this.#count(this.most)
      return false
    }
    // Where 3 was typed and 5 can be had, plus gives 4.
    if (this.most !== Number.POSITIVE_INFINITY) this.#counted = units
    return true
  }

  /** Stops at 0 and at `most`: half a kilogram less one is 0. */
  count(step: 1 | -1) {
    const units = new Big(this.#counted).plus(step).toNumber()
    this.#count(Math.min(this.most, Math.max(0, units)))
    this.price.value = realText(numberOf(this.price.peek()))
  }

  /** Counts on from what was typed. */
  countTyped() {
    this.#count(this.units.peek())
  }

  #count(units: number) {
    this.#counted = units
    this.quantity.value = realText(units)
  }
}

/** An emptied field counts as 0, and so does a lone point. */
function numberOf(text: string): number {
  return readNumber(text) ?? 0
}
