import { NumberFormatterUtil } from './number_formatter_util'

const decimalNumber = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i

export class StringExtension {
  /** The one way from text to number: nothing for an empty text or "12a", where the language itself sees 0 and 12. */
  static toDouble(text: string | null | undefined): number | undefined {
    const trimmed = text?.trim() ?? ''
    const value = decimalNumber.test(trimmed) ? Number(trimmed) : Number.NaN
    return Number.isFinite(value) ? value : undefined
  }

  /** Replies write "null" where an amount or a text is missing. */
  static present(text: string | undefined): string | undefined {
    return text === 'null' ? undefined : text
  }

  /**
   * The plain text of an HTML text. It is read twice, because descriptions arrive with their character references
   * escaped once more. The parsed documents never become part of the page, so nothing in them runs or loads.
   */
  static parseHtmlToString(html: string): string {
    const body = parse(html).body.textContent ?? ''
    return parse(body).documentElement.textContent ?? ''
  }
}

export class DoubleExtension {
  /** 12,34,567.5 */
  static addComma(value: number): string {
    return NumberFormatterUtil.currencyCalculationEn(value)
  }
}

export class TextEditingControllerExt {
  /** Marks the whole text of a field, so that the next key replaces it. An empty field is left alone. */
  static selectAll(field: HTMLInputElement | HTMLTextAreaElement) {
    if (field.value !== '') field.select()
  }
}

function parse(html: string) {
  return new DOMParser().parseFromString(html, 'text/html')
}
