import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import { realText } from '../../../common/api/json_text'
import { readNumber } from '../../../common/formats/amounts'
import { dateText, dateTimeOf } from '../../../common/formats/dates'
import { pickDate } from '../../../common/ui/date_picker/pick_date'
import { toasts } from '../../../common/ui/toasts/toasts'
import { type DiscountData, discountTooHigh, priceAfterDiscount } from '../../catalogue/data/discount_data'
import { askIfChanged } from '../parts/ask_if_changed'

export const discountTypes = [
  { label: 'নগদ', sign: '৳' },
  { label: 'শতকরা', sign: '%' },
] as const

const flat = 0
const percentage = 1
const usualDays = 30

/** The state of the form for a discount on a product or order. Only a product's discount has an end date. */
export class AddDiscountState {
  readonly type = signal(flat)
  readonly amount = signal('')
  readonly description = signal('')
  readonly endDate = signal('')
  readonly canCancel: boolean
  /** Only sets the button's colour, and treats a percentage as an amount. `apply` does the real check. */
  readonly looksValid = computed(() => {
    const amount = readNumber(this.amount.value)
    return amount !== undefined && amount <= this.given.sellingPrice && !this.#lacksEndDate
  })

  constructor(
    private readonly page: Handle<DiscountData>,
    readonly given: ScreenArguments<'AddDiscountView'>,
    private readonly now = () => new Date(),
  ) {
    const { discountData, isOrderDiscount } = given
    this.canCancel = isOrderDiscount && discountData !== undefined
    if (discountData) {
      this.type.value = discountData.isPercentage ? percentage : flat
      this.amount.value = discountData.amount === undefined ? '' : realText(discountData.amount)
      this.description.value = discountData.details ?? ''
    }
    this.endDate.value = discountData?.endDate ?? dateText(this.#inDays(usualDays))
    const entered = [this.type, this.amount, this.description, this.endDate]
    askIfChanged(page, () => entered.map(value => value.peek()))
  }

  pickEndDate = async () => {
    const first = this.#inDays(0)
    const last = { ...first, year: first.year + 5 }
    const picked = await pickDate({ first, last, initial: this.#inDays(usualDays) })
    if (picked) this.endDate.value = dateText(picked)
  }

  leave = () => this.page.close()

  apply = () => {
    const amount = readNumber(this.amount.value)
    if (amount === undefined) return refuse('ডিস্কাউন্ট এর পরিমাণ দিন')
    if (this.#lacksEndDate) return refuse('ডিস্কাউন্ট এর শেষ হবার তারিখ দিন')
    const { sellingPrice, isOrderDiscount } = this.given
    const isPercentage = this.type.value
    const discountedPrice = priceAfterDiscount(sellingPrice, { amount, isPercentage })
    if (discountedPrice < 0) return refuse(discountTooHigh)
    const discount = {
      amount,
      isPercentage,
      details: this.description.value.trim() && this.description.value,
      endDate: this.endDate.value,
    }
    const typed = this.amount.value
    this.page.close(
      isOrderDiscount
        ? discount
        : {
            ...discount,
            displayText: isPercentage ? `${typed}%` : `৳${typed}`,
            discountedPrice: realText(discountedPrice),
          },
    )
  }

  get #lacksEndDate() {
    return !this.given.isOrderDiscount && this.endDate.value === ''
  }

  #inDays(days: number) {
    return dateTimeOf(new Date(this.now().getTime() + days * 24 * 60 * 60 * 1000))
  }
}

function refuse(message: string) {
  toasts.showError(message)
}
