import Big from 'big.js'
import { percentOf } from '../../../common/formats/decimals'

/** A discount as a discount page gives it. */
export interface DiscountData {
  amount?: number
  /** 1 when `amount` is a percentage, 0 when it is taka. */
  isPercentage?: number
  details?: string
  /** Its last day; empty for the cart's discount. */
  endDate?: string
  /** "10%" or "৳30", as it was typed; only the product form shows it. */
  displayText?: string
  /** The price after it, with at least one decimal; only the product form shows it. */
  discountedPrice?: string
}

export const discountTooHigh = 'বিক্রয়মুল্য এর চেয়ে ডিসকাউন্ট এর পরিমাণ বেশি হতে পারবে না'

/** Below zero when the discount is higher than the price. */
export function priceAfterDiscount(price: number, { amount = 0, isPercentage }: DiscountData): number {
  return new Big(price).minus(isPercentage ? percentOf(amount, price) : amount).toNumber()
}
