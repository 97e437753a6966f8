import Big from 'big.js'

const decimalNumber = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i

/**
 * Returns the number that a text consists of. Undefined for "" and "12a", which `Number` and `parseFloat`
 * turn into 0 and 12.
 */
export function readNumber(text: string | null | undefined): number | undefined {
  const trimmed = text?.trim() ?? ''
  const value = decimalNumber.test(trimmed) ? Number(trimmed) : Number.NaN
  return Number.isFinite(value) ? value : undefined
}

/** Rounds to two decimals without binary errors: 1.005 becomes 1.01. NaN and infinity stay the same. */
export function roundToPaisa(value: number): number {
  if (!Number.isFinite(value)) return value
  return new Big(value).round(2, Big.roundHalfUp).toNumber()
}

/** Formats an amount as ৳12,34,567.50, for the rows of a bill. A missing amount becomes ৳0.00. */
export const taka = (value: number | null | undefined) => `৳${exactAmount(value ?? 0)}`

/** Formats an amount as ৳১২,৩৪,৫৬৭.৫, for totals. */
export const takaBn = (value: number) => `৳${shortAmountBn(value)}`

/** Adds ৳ to an amount from the back-end, such as "150.5" or "60-110". A missing amount becomes ৳0.00. */
export function takaAsGiven(amount: string | undefined): string {
  return amount ? `৳${amount}` : taka(0)
}

/** Formats an amount as 12,34,567.50, always with two decimals. */
export const exactAmount = (value: number) => grouped(value, southAsian, { atMost: 2, padded: true })

/** Formats an amount as 12,34,567.5, without trailing zeros. */
export const shortAmount = (value: number) => grouped(value, southAsian, { atMost: 2 })

/** Formats an amount as ১২,৩৪,৫৬৭.৫. */
export const shortAmountBn = (value: number) => bengaliDigits(shortAmount(value))

/** Formats an amount as ১২৩৪৫৬৭.৫০. */
export const exactAmountBn = (value: number) => bengaliDigits(exactAmount(value).replaceAll(',', ''))

/** Formats a number as ১২,৩৪,৫৬৮, without decimals. */
export const countBn = (value: number) => bengaliDigits(grouped(value, southAsian, { atMost: 0 }))

/** Formats an amount as in the books: ১,২৩৪,৫৬৭.৫০ or ১,৫০০. A missing amount becomes an empty text. */
export function bookAmount(value: number | undefined): string {
  if (value === undefined || !Number.isFinite(value)) return ''
  return bengaliDigits(grouped(value, thousands, { atMost: 2, padded: true }).replace(/\.00$/, ''))
}

/** Converts Latin digits to Bengali ones. */
export function bengaliDigits(text: string): string {
  return text.replace(/[0-9]/g, digit => String.fromCodePoint(0x09e6 + Number(digit)))
}

/** Converts Bengali digits to Latin ones. */
export function latinDigits(text: string): string {
  return text.replace(/[০-৯]/g, digit => String(digit.charCodeAt(0) - 0x09e6))
}

/** Match the digit before each separator: 12,34,567 or 1,234,567. */
const southAsian = /\d(?=(\d\d)+\d$)/g
const thousands = /\d(?=(\d{3})+$)/g

interface Decimals {
  atMost: number
  /** True if zeros are added: 5.50 instead of 5.5. */
  padded?: boolean
}

/**
 * Formats a number with separators. Rounds by the decimal digits, because the binary value of 1.005 is a
 * little less and would become 1.00. Returns NaN and infinity as text.
 */
function grouped(value: number, groups: RegExp, { atMost, padded }: Decimals): string {
  if (!Number.isFinite(value)) return String(value)
  const rounded = new Big(value).round(atMost, Big.roundHalfUp)
  const [whole = '', fraction] = rounded.toFixed(padded ? atMost : undefined).split('.')
  const separated = whole.replace(groups, '$&,')
  return fraction ? `${separated}.${fraction}` : separated
}
