import Big from 'big.js'
import { percentOf } from '../../../common/formats/decimals'

/** A discount as the owner entered it. */
export interface DiscountData {
  amount?: number
  /** 1 if `amount` is a percentage, 0 if it is in taka. */
  isPercentage?: number
  details?: string
  /** The last day of the discount. Ignored for a discount on the whole cart. */
  endDate?: string
  /** The discount as it was typed: "10%" or "৳30". Only the product form shows it. */
  displayText?: string
  /** The price after the discount, with at least one decimal. */
  discountedPrice?: string
}

export const discountTooHigh = 'বিক্রয়মুল্য এর চেয়ে ডিসকাউন্ট এর পরিমাণ বেশি হতে পারবে না'

/** Returns a negative number if the discount is higher than the price. */
export function priceAfterDiscount(price: number, { amount = 0, isPercentage }: DiscountData): number {
  return new Big(price).minus(isPercentage ? percentOf(amount, price) : amount).toNumber()
}
