import { computed, type ReadonlySignal, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import { readNumber, roundToPaisa } from '../../../../common/formats/amounts'
import { toasts } from '../../../../common/ui/toasts/toasts'
import { type DiscountData, discountTooHigh, priceAfterDiscount } from '../../data/discount_data'

interface StoredDiscount {
  discount: DiscountData
  price: string
  discountedPrice: string | undefined
}

/** The discount of a product whose price may still change. */
export class DiscountState {
  readonly discountData = signal<DiscountData | undefined>(undefined)
  /** The price after the discount. Undefined while there is no price or no discount. */
  readonly discountedPrice = computed(() => {
    const price = readNumber(this.price.value)
    const discount = this.discountData.value
    return price === undefined || !discount ? undefined : priceAfterDiscount(price, discount)
  })

  /** The discount as the form shows it. */
  readonly text = computed(() => {
    const discount = this.discountData.value
    const after = discount && discount === this.#stored?.discount ? this.#storedPriceAfter() : undefined
    return after === undefined ? discount?.displayText : `${discount?.displayText} (বিক্রয় মূল্য ৳${after})`
  })
  #stored?: StoredDiscount

  constructor(private readonly price: ReadonlySignal<string>) {}

  /** Shows the discount of a stored product, together with the price after it. */
  showStored(discount: DiscountData, discountedPrice: string | undefined) {
    this.#stored = { discount, price: this.price.peek(), discountedPrice }
    this.discountData.value = discount
  }

  choose = async () => {
    const sellingPrice = readNumber(this.price.value)
    if (sellingPrice === undefined) return toasts.showWarning('You must enter selling price')
    const discountData = this.discountData.value
    const given = { sellingPrice, isOrderDiscount: false, discountData }
    this.discountData.value = (await openScreen('AddDiscountView', given).result) ?? discountData
  }

  /** Returns false and shows a message if the discount is higher than the price. */
  isWithinPrice(): boolean {
    const isWithin = (this.discountedPrice.value ?? 0) >= 0
    if (!isWithin) toasts.showError(discountTooHigh)
    return isWithin
  }

  /**
   * Returns the back-end's price after the discount, since the discount may have ended. Once the owner has
   * changed the price, calculates it instead.
   */
  #storedPriceAfter() {
    const { price, discountedPrice } = this.#stored!
    if (this.price.value === price && discountedPrice) return discountedPrice
    const after = this.discountedPrice.value
    return after === undefined ? undefined : roundToPaisa(after)
  }
}
