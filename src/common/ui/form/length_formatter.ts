import type { EditingValue, InputFormatter } from './input_formatters'

const letters = new Intl.Segmenter('bn')

/** Takes so many letters as a reader counts them. A full field refuses more; of a longer text the beginning stays. */
export class LengthFormatter implements InputFormatter {
  constructor(readonly most: number) {}

  formatEditUpdate(before: EditingValue, after: EditingValue): EditingValue {
    const kept = this.#beginning(after.text)
    if (kept === after.text) return after
    if (before.text !== '' && this.#beginning(`${before.text}.`) === before.text) return before
    return { text: kept, start: Math.min(after.start, kept.length), end: Math.min(after.end, kept.length) }
  }

  #beginning(text: string): string {
    const next = [...letters.segment(text)][this.most]
    return next ? text.slice(0, next.index) : text
  }
}
