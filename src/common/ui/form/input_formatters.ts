import { latinDigits } from '../../formats/amounts'

/** The text of a field with its cursor or selection. */
export interface EditingValue {
  text: string
  start: number
  end: number
}

export interface InputFormatter {
  /**
   * Returns the new value of the field after an edit. Returning `before` refuses the edit. `found` is the
   * text that the field had when it got the focus.
   */
  formatEditUpdate(before: EditingValue, after: EditingValue, found?: string): EditingValue
}

/** Matches an empty text or an unsigned number being typed: "0", "12", "12.", "12.50", but not "012". */
export const amountPattern = '^$|^(0|([1-9][0-9]{0,}))(\\.[0-9]{0,})?$'

/** Converts Bengali digits to Latin ones, because many keyboards and pasted texts have ১২৫ for 125. */
export const toLatinDigits: InputFormatter = {
  formatEditUpdate(_before, after) {
    const text = latinDigits(after.text)
    return text === after.text ? after : { ...after, text }
  },
}

/** Matches the currency of a copied amount. */
const currency = /৳|টাকা|taka|tk\.?|bdt|\/[-=]/gi
/** Matches a number, also with commas: 1250.50, 1,250.50 and 1,25,000, but not 1,5 with a decimal comma. */
const numberWithCommas = /^-?\d+((,\d{2,3})*,\d{3})?(\.\d*)?$/

/**
 * Removes the currency and the commas of a copied amount: "৳ 1,250.50" becomes 1250.50, and "1250/-" becomes
 * 1250. A text with other words is unchanged, since they may be part of the amount: "2 lakh", "5 dozen".
 */
export const plainAmount: InputFormatter = {
  formatEditUpdate(_before, after) {
    const amount = after.text.replace(currency, ' ').trim()
    return numberWithCommas.test(amount) ? withNumber(after, amount.replaceAll(',', '')) : after
  },
}

/** Adds a zero before a leading point, so that typing .75 over a selected number gives 0.75. */
export const leadingPoint: InputFormatter = {
  formatEditUpdate: (_before, after) =>
    after.text.startsWith('.')
      ? { text: `0${after.text}`, start: after.start + 1, end: after.end + 1 }
      : after,
}

/**
 * Removes the country code, spaces and hyphens of a mobile number of Bangladesh: "+880 1711-000 501" becomes
 * 01711000501. Any other text is unchanged, such as a foreign number.
 */
export const plainMobileNumber: InputFormatter = {
  formatEditUpdate(_before, after) {
    const number = after.text.replace(/[\s()-]/g, '').replace(/^\+?88(?=01)/, '')
    return /^01\d*$/.test(number) ? withNumber(after, number) : after
  },
}

/** Replaces the text by its number. The cursor stays before the digits that follow it. */
function withNumber(value: EditingValue, number: string): EditingValue {
  if (number === value.text) return value
  const following = value.text.slice(value.end).replace(/[^\d.]/g, '')
  const cursor = Math.max(0, number.length - following.length)
  return { text: number, start: cursor, end: cursor }
}

/** Refuses more decimals than allowed. A calculated amount with more decimals can still be shortened. */
export class DecimalTextInputFormatter implements InputFormatter {
  constructor(readonly decimalRange: number) {}

  formatEditUpdate(before: EditingValue, after: EditingValue): EditingValue {
    return decimals(after) > Math.max(this.decimalRange, decimals(before) - 1) ? before : after
  }
}

function decimals({ text }: EditingValue): number {
  const point = text.indexOf('.')
  return point < 0 ? 0 : text.length - point - 1
}

/**
 * Refuses an edit that makes a valid text invalid. A text that is already invalid can be edited in any way,
 * so that the owner can correct it.
 */
export class RegExInputFormatter implements InputFormatter {
  private constructor(readonly pattern: RegExp) {}

  static withRegex(pattern: string) {
    return new RegExInputFormatter(new RegExp(`^(?:${pattern})$`))
  }

  formatEditUpdate(before: EditingValue, after: EditingValue): EditingValue {
    return this.pattern.test(before.text) && !this.pattern.test(after.text) ? before : after
  }
}

/**
 * Keeps only the allowed characters of typed or pasted text: "12a3" becomes "123". Refuses the edit if there
 * are none. The text that was there before is never changed, whatever it contains.
 */
export class AllowListInputFormatter implements InputFormatter {
  readonly #allowed: RegExp

  constructor(allowed: string) {
    this.#allowed = new RegExp(allowed, 'gu')
  }

  formatEditUpdate(before: EditingValue, after: EditingValue): EditingValue {
    const { head, typed, tail } = partsOf(before.text, after.text)
    const taken = typed.match(this.#allowed)?.join('') ?? ''
    if (taken === typed) return after
    if (taken === '') return before
    const start = head.length + taken.length
    return { text: head + taken + tail, start, end: start }
  }
}

/** Splits an edited text into the part that is new, and the unchanged parts before and after it. */
export function partsOf(before: string, after: string) {
  const shorter = Math.min(before.length, after.length)
  let head = 0
  while (head < shorter && before[head] === after[head]) head += 1
  let tail = 0
  while (tail < shorter - head && before.at(-1 - tail) === after.at(-1 - tail)) tail += 1
  const end = after.length - tail
  return { head: after.slice(0, head), typed: after.slice(head, end), tail: after.slice(end) }
}

const letters = new Intl.Segmenter('bn')
const length = (text: string) => [...letters.segment(text)].length

/**
 * Refuses an edit that makes the text longer than `most` letters. A letter counts as one with all its signs.
 * A text that was too long when the field got the focus may keep its length.
 */
export class LengthFormatter implements InputFormatter {
  constructor(readonly most: number) {}

  formatEditUpdate(before: EditingValue, after: EditingValue, found = ''): EditingValue {
    const isLonger = length(after.text) > Math.max(this.most, length(before.text), length(found))
    return isLonger ? before : after
  }
}
