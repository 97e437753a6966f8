import { latinDigits } from '../../formats/amounts'
import { dialledNumber } from '../../formats/phone_numbers'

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

/** Matches a single number, such as 1250.50 or 1,250.50, with any text around it. */
const amountInText =
  /^((?:[^\d.-]|\.(?!\d))*)(-?(?:\d{1,3}(?:,\d{2,3})*,\d{3}|\d+)(?:\.\d*)?)(?:[^\d.]|\.(?!\d))*$/

/**
 * Reduces an amount to its number: "৳ 1,250.50", "1250/-" and "5 kg" become 1250.50, 1250 and 5. A paste
 * would otherwise be refused, and the amount that was there before would be saved.
 */
export const onlyNumber: InputFormatter = {
  formatEditUpdate(_before, after) {
    const [, beginning = '', number = after.text] = amountInText.exec(after.text) ?? []
    const text = number.replaceAll(',', '')
    if (text === after.text) return after
    const position = after.text.slice(beginning.length, after.start).replaceAll(',', '').length
    const start = Math.min(position, text.length)
    return { text, start, end: start }
  },
}

/** Turns a lone "." into "0.", so that typing .75 over a selected number gives 0.75. */
export const leadingPoint: InputFormatter = {
  formatEditUpdate: (_before, after) => (after.text === '.' ? { text: '0.', start: 2, end: 2 } : after),
}

/** Turns a complete mobile number of Bangladesh, such as "+880 1711-000 501", into 01711000501. */
export const plainPhoneNumber: InputFormatter = {
  formatEditUpdate(_before, after) {
    const text = dialledNumber(after.text)
    const isLeft = text === after.text || !/^01\d{9}$/.test(text)
    return isLeft ? after : { text, start: text.length, end: text.length }
  },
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

  constructor(character: string) {
    this.#allowed = new RegExp(character, 'g')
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
