/** The text of a field with the cursor, or what is marked. */
export interface EditingValue {
  text: string
  start: number
  end: number
}

export interface InputFormatter {
  /** What the field takes after an edit; the old value itself refuses the edit. */
  formatEditUpdate(before: EditingValue, after: EditingValue): EditingValue
}

/** Nothing, or an unsigned number as it is being typed: "0", "12", "12.", "12.50", but never "012". */
export const amountPattern = '^$|^(0|([1-9][0-9]{0,}))(\\.[0-9]{0,})?$'

/** Refuses one decimal too many. A computed amount that has more can still be shortened. */
export class DecimalTextInputFormatter implements InputFormatter {
  constructor(readonly decimalRange: number) {}

  formatEditUpdate(before: EditingValue, after: EditingValue): EditingValue {
    if (decimals(after) > Math.max(this.decimalRange, decimals(before) - 1)) return before
    return after.text === '.' ? { text: '0.', start: 2, end: 2 } : after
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

/** Keeps the parts of the text that match and drops the rest: "12a3" becomes "123". */
export class AllowListInputFormatter implements InputFormatter {
  readonly #pattern: RegExp

  constructor(pattern: string) {
    this.#pattern = new RegExp(pattern, 'g')
  }

  formatEditUpdate(_before: EditingValue, { text, start, end }: EditingValue): EditingValue {
    const kept = [...text.matchAll(this.#pattern)]
    const keptUpTo = (offset: number) =>
      kept.reduce((sum, { 0: part, index }) => sum + Math.min(Math.max(offset - index, 0), part.length), 0)
    return { text: kept.map(([part]) => part).join(''), start: keptUpTo(start), end: keptUpTo(end) }
  }
}
