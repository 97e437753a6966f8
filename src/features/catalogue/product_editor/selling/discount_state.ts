import { computed, type ReadonlySignal, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import { readNumber, toPaisa } from '../../../../common/formats/amounts'
import { toasts } from '../../../../common/ui/toasts/toasts'
import { type DiscountData, discountTooHigh, priceAfterDiscount } from '../../data/discount_data'

interface StoredDiscount {
  discount: DiscountData
  price: string
  discountedPrice: string | undefined
}

/** The discount on a price that is still being entered. */
export class DiscountState {
  readonly discountData = signal<DiscountData | undefined>(undefined)
  /** Follows the price; none while one of the two is missing. */
  readonly discountedPrice = computed(() => {
    const price = readNumber(this.price.value)
    const discount = this.discountData.value
    return price === undefined || !discount ? undefined : priceAfterDiscount(price, discount)
  })

  /** What the owner reads as his choice. */
  readonly text = computed(() => {
    const discount = this.discountData.value
    const after = discount && discount === this.#stored?.discount ? this.#storedPriceAfter() : undefined
    return after === undefined ? discount?.displayText : `${discount?.displayText} (বিক্রয় মূল্য ৳${after})`
  })
  #stored?: StoredDiscount

  constructor(private readonly price: ReadonlySignal<string>) {}

  /** The discount of a stored product is shown with the price after it. */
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

  /** False, with a message, when the price has been lowered below the discount. */
  isWithinPrice(): boolean {
    const isWithin = (this.discountedPrice.value ?? 0) >= 0
    if (!isWithin) toasts.showError(discountTooHigh)
    return isWithin
  }

  /** As the back-end tells it, for as long as its price stands: a discount may have ended. */
  #storedPriceAfter() {
    const { price, discountedPrice } = this.#stored!
    if (this.price.value === price && discountedPrice) return discountedPrice
    const after = this.discountedPrice.value
    return after === undefined ? undefined : toPaisa(after)
  }
}
