import type { InputHTMLAttributes } from 'preact'
import {
  AllowListInputFormatter,
  amountPattern,
  DecimalTextInputFormatter,
  type InputFormatter,
  RegExInputFormatter,
} from './input_formatters'

/** What is typed into a line: decides about the keyboard, about what is refused and about what a tap does. */
export type TextKind = keyof typeof kinds

export type Keyboard = Pick<
  InputHTMLAttributes,
  'inputMode' | 'autocapitalize' | 'autocorrect' | 'spellcheck'
>

export interface Kind extends Keyboard {
  formatters?: readonly InputFormatter[]
  isMarkedByTap?: boolean
}

const digits = new AllowListInputFormatter('[0-9]')
const wellFormed = RegExInputFormatter.withRegex(amountPattern)

/** Of a number with a worth, which a tap marks as a whole: whoever types 20 over "0.0" means 20 and not 0.02. */
const worth = { isMarkedByTap: true, inputMode: 'decimal' } as const
/** Phones begin a text with a capital and mend what they take for a slip. */
const literal = { autocapitalize: 'none', autocorrect: 'off', spellcheck: false } as const

/** No field has the type "email" or "url": there the browser cuts blanks, and tells nobody where the cursor is. */
export const kinds = {
  text: { inputMode: 'text' },
  /** Prices, quantities, percentages: at most two decimals. */
  amount: { ...worth, formatters: [new DecimalTextInputFormatter(2), wellFormed] },
  /** Weights and VAT: as many decimals as are typed. */
  measure: { ...worth, formatters: [wellFormed] },
  count: { ...worth, inputMode: 'numeric', formatters: [digits] },
  /** The number of an account or a card, which has no worth. */
  digits: { inputMode: 'numeric', formatters: [digits] },
  phone: { inputMode: 'tel' },
  email: { ...literal, inputMode: 'email' },
  link: { ...literal, inputMode: 'url' },
  /** What a machine reads: a user name, a key. */
  code: { ...literal, inputMode: 'text' },
} satisfies Record<string, Kind>
