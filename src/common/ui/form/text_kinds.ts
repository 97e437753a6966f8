import type { InputHTMLAttributes } from 'preact'
import {
  AllowListInputFormatter,
  amountPattern,
  DecimalTextInputFormatter,
  type InputFormatter,
  leadingPoint,
  onlyNumber,
  plainPhoneNumber,
  RegExInputFormatter,
  toLatinDigits,
} from './input_formatters'

/** The kind of text that a field accepts. It determines the keyboard, the formatters and what a tap does. */
export type TextKind = keyof typeof kinds

export type Keyboard = Pick<
  InputHTMLAttributes,
  'inputMode' | 'autocapitalize' | 'autoCorrect' | 'spellcheck'
>

export interface Kind extends Keyboard {
  /** The formatters that run first, even if the field replaces the others. */
  first?: readonly InputFormatter[]
  formatters?: readonly InputFormatter[]
  isMarkedByTap?: boolean
}

const onlyDigits = new AllowListInputFormatter('[0-9]')
const wellFormed = RegExInputFormatter.withRegex(amountPattern)

/** An amount or a quantity. A tap selects all of it, so that typing 20 into "0.0" gives 20 and not 0.02. */
const quantity = {
  isMarkedByTap: true,
  inputMode: 'decimal',
  first: [toLatinDigits, onlyNumber, leadingPoint],
} as const
/**
 * Attributes that turn off automatic capitals and corrections. `autoCorrect` needs its capital: Preact would set
 * `autocorrect` as a property, for which the browser reads the text "off" as true.
 */
const literal = { autocapitalize: 'none', autoCorrect: 'off', spellcheck: false } as const

/**
 * The kinds of text, by name. None uses the input type "email" or "url", because the browser then removes
 * spaces and doesn't report the position of the cursor.
 */
export const kinds = {
  text: { inputMode: 'text' },
  /** Prices, quantities, percentages: at most two decimals. */
  amount: { ...quantity, formatters: [new DecimalTextInputFormatter(2), wellFormed] },
  /** Weights, VAT and amounts in the books: any number of decimals. */
  measure: { ...quantity, formatters: [wellFormed] },
  count: { isMarkedByTap: true, inputMode: 'numeric', first: [toLatinDigits], formatters: [onlyDigits] },
  /**
   * Digits that are no quantity, such as an account number. A tap doesn't select them. Spaces, with which
   * many papers group the digits, are always removed.
   */
  digits: { inputMode: 'numeric', first: [toLatinDigits, onlyDigits] },
  /** A phone number that is sent without country code, spaces and hyphens. */
  phone: { inputMode: 'tel', first: [toLatinDigits, plainPhoneNumber] },
  /** A phone number that is sent as it was typed, since a link to it needs the country code. */
  linkedPhone: { inputMode: 'tel', first: [toLatinDigits] },
  email: { ...literal, inputMode: 'email' },
  link: { ...literal, inputMode: 'url' },
  /** The number of a document such as a passport, which can contain letters. */
  paper: { ...literal, inputMode: 'text', first: [toLatinDigits] },
  /** User names, passwords and keys. */
  code: { ...literal, inputMode: 'text' },
} satisfies Record<string, Kind>
