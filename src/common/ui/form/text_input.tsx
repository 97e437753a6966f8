import type { InputHTMLAttributes, RefObject } from 'preact'
import { useEffect, useLayoutEffect, useRef } from 'preact/hooks'
import { latinDigits } from '../../formats/amounts'
import { anyDigits, type InputFormatter, LengthFormatter } from './input_formatters'
import { refuseEdits, type TextElement } from './refuse_edits'
import { type Keyboard, type Kind, kinds, type TextKind } from './text_kinds'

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
  const { first = [], formatters: usual = [], isMarkedByTap, ...keyboard }: Kind = kinds[kind]
  const own = useRef<TextElement>(null)
  const field = ref ?? own
  useLayoutEffect(() => {
    const limit = most === undefined ? [] : [new LengthFormatter(most)]
    refuseEdits(field.current!, [...first, ...(formatters ?? usual), ...limit])
  }, [])
  /** A number that a keyboard still composes stands there in the keyboard's digits. */
  const read = (typed: string) => (first.includes(anyDigits) ? latinDigits(typed) : typed)
  /** What a lone point was typed over. It comes back when no digit has followed: the point was a slip. */
  const overwritten = useRef<string | undefined>(undefined)
  const edit = (event: { data: string | null; currentTarget: { value: string } }) => {
    if (isMarkedByTap && event.data === '.') overwritten.current = text
    onText(read(event.currentTarget.value))
  }
  const leave = () => {
    const { current: former } = overwritten
    if (former !== undefined && field.current?.value === '0.') onText(former)
    overwritten.current = undefined
  }
  const mark = () => {
    if (isMarkedByTap && field.current?.value) field.current.select()
  }
  useEffect(() => {
    if (!startsTyping) return
    field.current?.focus()
    mark()
  }, [])
  const shown = field.current?.value ?? ''
  const attributes = {
    onClick: mark,
    ...keyboard,
    ...more,
    value: read(shown) === text ? shown : text,
    autocomplete: 'off',
    onInput: edit,
    onChange: leave,
  } as const
  if (isLong) return <textarea ref={field} rows={1} {...attributes} />
  const type = isHidden ? hidden : kind === 'phone' ? phone : plain
  return <input ref={field} {...attributes} {...type} />
}
