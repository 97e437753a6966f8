import { latinDigits } from '../../formats/amounts'

/** The text of a field with the cursor, or what is marked. */
export interface EditingValue {
  text: string
  start: number
  end: number
}

export interface InputFormatter {
  /**
   * What the field takes after an edit; the old value itself refuses the edit. `found` is the text that stood in the
   * field when the owner came to it.
   */
  formatEditUpdate(before: EditingValue, after: EditingValue, found?: string): EditingValue
}

/** Nothing, or an unsigned number as it is being typed: "0", "12", "12.", "12.50", but never "012". */
export const amountPattern = '^$|^(0|([1-9][0-9]{0,}))(\\.[0-9]{0,})?$'

/** Many keyboards write ১২৫ for 125, and so does much that is pasted. */
export const anyDigits: InputFormatter = {
  formatEditUpdate(_before, after) {
    const text = latinDigits(after.text)
    return text === after.text ? after : { ...after, text }
  },
}

/** Whoever types .75 over a marked number means 0.75. */
export const leadingPoint: InputFormatter = {
  formatEditUpdate: (_before, after) => (after.text === '.' ? { text: '0.', start: 2, end: 2 } : after),
}

/** Refuses one decimal too many. A computed amount that has more can still be shortened. */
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

/** Refuses an edit that spoils a well-formed text. One that is spoilt already can be mended in any way. */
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
 * Takes only the characters that match: a pasted "12a3" becomes "123". An edit that brings none is refused, and what
 * stood there before is never touched, whatever it holds.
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

/** What an edit has brought, between what it has left alone. */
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
 * Refuses what makes a text longer than so many letters, as a reader counts them. One that was longer when the owner
 * came to it may stay as long as it was.
 */
export class LengthFormatter implements InputFormatter {
  constructor(readonly most: number) {}

  formatEditUpdate(before: EditingValue, after: EditingValue, found = ''): EditingValue {
    const isLonger = length(after.text) > Math.max(this.most, length(before.text), length(found))
    return isLonger ? before : after
  }
}
