import Big from 'big.js'

const decimalNumber = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i

/** The one way from text to number: nothing for an empty text or "12a", where the language itself sees 0 and 12. */
export function readNumber(text: string | null | undefined): number | undefined {
  const trimmed = text?.trim() ?? ''
  const value = decimalNumber.test(trimmed) ? Number(trimmed) : Number.NaN
  return Number.isFinite(value) ? value : undefined
}

/** Rounds to paisa on the decimal text, ties away from zero. What is no finite number comes back as it is. */
export function toPaisa(value: number): number {
  if (!Number.isFinite(value)) return value
  return new Big(value).round(2, Big.roundHalfUp).toNumber()
}

/** ৳12,34,567.50: the lines of a bill. ৳0.00 for nothing. */
export const taka = (value: number | null | undefined) => `৳${exactAmount(value ?? 0)}`

/** ৳১২,৩৪,৫৬৭.৫: what is read at a glance. */
export const takaBn = (value: number) => `৳${shortAmountBn(value)}`

/** ৳150.5 or ৳60-110, as the back-end writes it; ৳0.00 for nothing. */
export function takaAsGiven(amount: string | undefined): string {
  return amount ? `৳${amount}` : taka(0)
}

/** 12,34,567.50 */
export const exactAmount = (value: number) => grouped(value, southAsian, { atMost: 2, padded: true })

/** 12,34,567.5 */
export const shortAmount = (value: number) => grouped(value, southAsian, { atMost: 2 })

/** ১২,৩৪,৫৬৭.৫ */
export const shortAmountBn = (value: number) => bengaliDigits(shortAmount(value))

/** ১২৩৪৫৬৭.৫০ */
export const exactAmountBn = (value: number) => bengaliDigits(exactAmount(value).replaceAll(',', ''))

/** ১২,৩৪,৫৬৮ */
export const countBn = (value: number) => bengaliDigits(grouped(value, southAsian, { atMost: 0 }))

/** The books count in thousands: ১,২৩৪,৫৬৭.৫০ or ১,৫০০. Empty where there is no amount. */
export function bookAmount(value: number | undefined): string {
  if (value === undefined || !Number.isFinite(value)) return ''
  return bengaliDigits(grouped(value, thousands, { atMost: 2, padded: true }).replace(/\.00$/, ''))
}

/** The ASCII digits of a text in Bengali; all else stays. */
export function bengaliDigits(text: string): string {
  return text.replace(/[0-9]/g, digit => String.fromCodePoint(0x09e6 + Number(digit)))
}

/** The way back: the Bengali digits of a text in ASCII. */
export function latinDigits(text: string): string {
  return text.replace(/[০-৯]/g, digit => String(digit.charCodeAt(0) - 0x09e6))
}

/** Behind which digits a separator stands. */
const southAsian = /\d(?=(\d\d)+\d$)/g
const thousands = /\d(?=(\d{3})+$)/g

interface Decimals {
  atMost: number
  /** Fills up with zeros: 5.50 and not 5.5. */
  padded?: boolean
}

/**
 * Rounded on the shortest decimal text, ties away from zero, since money has no binary digits: 1.005 is shown as 1.01.
 * What is no finite number is written as the language does.
 */
function grouped(value: number, groups: RegExp, { atMost, padded }: Decimals): string {
  if (!Number.isFinite(value)) return String(value)
  const rounded = new Big(value).round(atMost, Big.roundHalfUp)
  const [whole = '', fraction] = rounded.toFixed(padded ? atMost : undefined).split('.')
  const separated = whole.replace(groups, '$&,')
  return fraction ? `${separated}.${fraction}` : separated
}
