import type { InputHTMLAttributes } from 'preact'
import {
  AllowListInputFormatter,
  amountPattern,
  anyDigits,
  DecimalTextInputFormatter,
  type InputFormatter,
  leadingPoint,
  RegExInputFormatter,
} from './input_formatters'

/** What is typed into a line: decides about the keyboard, about what is refused and about what a tap does. */
export type TextKind = keyof typeof kinds

export type Keyboard = Pick<
  InputHTMLAttributes,
  'inputMode' | 'autocapitalize' | 'autocorrect' | 'spellcheck'
>

export interface Kind extends Keyboard {
  /** Go before all others, also where a field has formatters of its own. */
  first?: readonly InputFormatter[]
  formatters?: readonly InputFormatter[]
  isMarkedByTap?: boolean
}

const digits = {
  inputMode: 'numeric',
  first: [anyDigits],
  formatters: [new AllowListInputFormatter('[0-9]')],
} as const
const wellFormed = RegExInputFormatter.withRegex(amountPattern)

/** Of a number with a worth, which a tap marks as a whole: whoever types 20 over "0.0" means 20 and not 0.02. */
const worth = { isMarkedByTap: true, inputMode: 'decimal', first: [anyDigits, leadingPoint] } as const
/** Phones begin a text with a capital and mend what they take for a slip. */
const literal = { autocapitalize: 'none', autocorrect: 'off', spellcheck: false } as const

/** No field has the type "email" or "url": there the browser cuts blanks, and tells nobody where the cursor is. */
export const kinds = {
  text: { inputMode: 'text' },
  /** Prices, quantities, percentages: at most two decimals. */
  amount: { ...worth, formatters: [new DecimalTextInputFormatter(2), wellFormed] },
  /** Weights and VAT: as many decimals as are typed. */
  measure: { ...worth, formatters: [wellFormed] },
  count: { ...digits, isMarkedByTap: true },
  /** The number of an account or a card, which has no worth. */
  digits,
  phone: { inputMode: 'tel', first: [anyDigits] },
  email: { ...literal, inputMode: 'email' },
  link: { ...literal, inputMode: 'url' },
  /** The number of a paper, where a passport's has letters. */
  paper: { ...literal, inputMode: 'text', first: [anyDigits] },
  /** What a machine reads: a user name, a key. */
  code: { ...literal, inputMode: 'text' },
} satisfies Record<string, Kind>
