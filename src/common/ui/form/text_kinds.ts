import type { InputHTMLAttributes } from 'preact'
import {
  AllowListInputFormatter,
  amountPattern,
  DecimalTextInputFormatter,
  type InputFormatter,
  leadingPoint,
  plainAmount,
  plainMobileNumber,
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
/** Refuses 12.5 and 1-2, of which `onlyDigits` would make 125 and 12. */
const oneWholeNumber = RegExInputFormatter.withRegex('\\D*\\d*\\D*')
const wellFormed = RegExInputFormatter.withRegex(amountPattern)
/** Removes invisible characters, which Android adds to a number that is copied from the contacts. */
const onlyVisible = new AllowListInputFormatter('\\P{Cf}')

/** An amount or a quantity. A tap selects all of it, so that typing 20 into "0.0" gives 20 and not 0.02. */
const quantity = {
  isMarkedByTap: true,
  inputMode: 'decimal',
  first: [toLatinDigits, plainAmount, leadingPoint],
} as const
/**
 * Attributes that turn off automatic capitals and corrections. `autoCorrect` needs its capital: Preact would
 * set `autocorrect` as a property, for which the browser reads the text "off" as true.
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
  count: {
    isMarkedByTap: true,
    inputMode: 'numeric',
    first: [toLatinDigits],
    formatters: [oneWholeNumber, onlyDigits],
  },
  /**
   * Digits that are no quantity, such as an account number. A tap doesn't select them. Spaces, with which
   * many papers group the digits, are always removed.
   */
  digits: { inputMode: 'numeric', first: [toLatinDigits, onlyDigits] },
  /** A phone number. A mobile number of Bangladesh always becomes 01711000501. */
  phone: { inputMode: 'tel', first: [toLatinDigits, onlyVisible, plainMobileNumber] },
  /** A phone number that keeps its country code, since a link to it needs that. */
  linkedPhone: { inputMode: 'tel', first: [toLatinDigits, onlyVisible] },
  email: { ...literal, inputMode: 'email' },
  link: { ...literal, inputMode: 'url' },
  /** The number of a document such as a passport, which can contain letters. */
  paper: { ...literal, inputMode: 'text', first: [toLatinDigits] },
  /** User names, passwords and keys. */
  code: { ...literal, inputMode: 'text' },
} satisfies Record<string, Kind>
