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
  readonly isAtMaximum = computed(() => this.#counted.value === this.maximum)
  /** What plus and minus count on from; a typed quantity doesn't change it. */
  readonly #counted = signal(0)

  constructor(
    readonly line: SaleLine,
    private readonly maximum = line.maxQuantity,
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

  /** Nothing is the least: half a kilogram less one is no debt. */
  count(step: 1 | -1) {
    this.#count(Math.max(0, new Big(this.#counted.peek()).plus(step).toNumber()))
    this.price.value = realText(numberOf(this.price.peek()))
  }

  /** Counts on from what was typed. */
  countTyped() {
    this.#count(this.units.peek())
  }

  /** The field shows the maximum again. What was typed goes in first: without a change, nothing would be drawn anew. */
  refuseQuantity(text: string) {
    this.quantity.value = text
    this.quantity.value = realText(this.maximum ?? 0)
  }

  #count(units: number) {
    this.#counted.value = units
    this.quantity.value = realText(units)
  }
}

/** An emptied field counts as 0, and so does a lone point. */
function numberOf(text: string): number {
  return readNumber(text) ?? 0
}
