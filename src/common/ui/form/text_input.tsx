import type { InputHTMLAttributes, RefObject } from 'preact'
import { useEffect, useLayoutEffect, useRef } from 'preact/hooks'
import { inputFilter } from './input_filter'
import {
  AllowListInputFormatter,
  amountPattern,
  DecimalTextInputFormatter,
  type InputFormatter,
  LengthFormatter,
  RegExInputFormatter,
} from './input_formatters'

/** One line, or several. */
export type TextElement = HTMLInputElement & HTMLTextAreaElement

/** What is typed into a line: decides about the keyboard, about what is refused and about what a tap does. */
export type TextKind = keyof typeof kinds

type Keyboard = Pick<InputHTMLAttributes, 'inputMode' | 'autocapitalize' | 'autocorrect' | 'spellcheck'>
type Spoken = Pick<
  InputHTMLAttributes,
  'aria-label' | 'aria-labelledby' | 'aria-describedby' | 'aria-invalid'
>

export interface TextInputProps extends Keyboard, Spoken {
  text: string
  onText: (text: string) => void
  kind?: TextKind
  /** In place of those of the kind. The first ones count, for as long as the line stands. */
  formatters?: readonly InputFormatter[]
  /** How many letters there is room for. */
  most?: number
  /** Takes several lines. */
  isLong?: boolean
  isHidden?: boolean
  /** The keyboard opens by itself. */
  startsTyping?: boolean
  class?: string
  placeholder?: string
  disabled?: boolean
  readOnly?: boolean
  onClick?: () => void
  onKeyDown?: (event: KeyboardEvent) => void
  onBlur?: () => void
  ref?: RefObject<TextElement | null>
}

const digits = new AllowListInputFormatter('[0-9]')
const wellFormed = RegExInputFormatter.withRegex(amountPattern)

/** Of a number with a worth, which a tap marks as a whole: whoever types 20 over "0.0" means 20 and not 0.02. */
const worth = { isMarkedByTap: true, inputMode: 'decimal' } as const
/** Phones begin a text with a capital and mend what they take for a slip. */
const literal = { autocapitalize: 'none', autocorrect: 'off', spellcheck: false } as const

/** No field has the type "email" or "url": there the browser cuts blanks, and tells nobody where the cursor is. */
const kinds = {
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

interface Kind extends Keyboard {
  formatters?: readonly InputFormatter[]
  isMarkedByTap?: boolean
}

/** Apart, because each type of field may have other attributes. */
const plain = { type: 'text' } as const
const hidden = { type: 'password' } as const
const phone = { type: 'tel' } as const

/** What every line to type into does, without any look. */
export function TextInput(props: TextInputProps) {
  const {
    text,
    onText,
    kind = 'text',
    formatters,
    most,
    isLong,
    isHidden,
    startsTyping,
    ref,
    ...more
  } = props
  const { formatters: usual = [], isMarkedByTap, ...keyboard }: Kind = kinds[kind]
  const own = useRef<TextElement>(null)
  const field = ref ?? own
  useLayoutEffect(() => {
    const limit = most === undefined ? [] : [new LengthFormatter(most)]
    inputFilter(...(formatters ?? usual), ...limit)(field.current)
  }, [])
  const mark = () => {
    if (isMarkedByTap && field.current?.value) field.current.select()
  }
  useEffect(() => {
    if (!startsTyping) return
    field.current?.focus()
    mark()
  }, [])
  const attributes = {
    onClick: mark,
    ...keyboard,
    ...more,
    value: text,
    autocomplete: 'off',
    onInput: (event: { currentTarget: { value: string } }) => onText(event.currentTarget.value),
  } as const
  if (isLong) return <textarea ref={field} rows={1} {...attributes} />
  const type = isHidden ? hidden : kind === 'phone' ? phone : plain
  return <input ref={field} {...attributes} {...type} />
}
