import type { InputHTMLAttributes, RefObject } from 'preact'
import { useEffect, useLayoutEffect, useRef } from 'preact/hooks'
import { applyFormatters, type TextElement } from './apply_formatters'
import { type InputFormatter, LengthFormatter } from './input_formatters'
import { type Keyboard, type Kind, kinds, type TextKind } from './text_kinds'

type AriaProps = Pick<
  InputHTMLAttributes,
  'aria-label' | 'aria-labelledby' | 'aria-describedby' | 'aria-invalid'
>

export interface TextInputProps extends Keyboard, AriaProps {
  text: string
  onText: (text: string) => void
  kind?: TextKind
  /** Replaces the `formatters` of the kind. Later changes of this property have no effect. */
  formatters?: readonly InputFormatter[]
  /** The maximum number of letters. */
  most?: number
  /** True for a text of several lines. */
  isLong?: boolean
  isHidden?: boolean
  /** True if the field gets the focus at once, which opens the keyboard. */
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

/** Separate constants, because the types of Preact allow different attributes for each `type`. */
const plain = { type: 'text' } as const
const hidden = { type: 'password' } as const
const phone = { type: 'tel' } as const

/** Shows a text field without style. `kind` sets the keyboard, the formatters and what a tap does. */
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
  const read = useRef<() => string>(() => '')
  useLayoutEffect(() => {
    const limit = most === undefined ? [] : [new LengthFormatter(most)]
    read.current = applyFormatters(field.current!, [...first, ...(formatters ?? usual), ...limit])
  }, [])
  /**
   * The text that the owner has replaced by typing a lone point. If no digit follows, the point was a slip,
   * and the text is restored on leaving the field.
   */
  const overwritten = useRef<string | undefined>(undefined)
  const edit = (event: { data: string | null }) => {
    if (isMarkedByTap && event.data === '.') overwritten.current = text
    onText(read.current())
  }
  const leave = () => {
    const { current: former } = overwritten
    overwritten.current = undefined
    const typed = read.current()
    if (former !== undefined && typed === '0.') onText(former)
    // Keyboards add a space after a suggested word, and pasted texts often end with one. The back-end would
    // refuse such a link or password. A single space stays: it is the only way to clear an order's note.
    else if (typed.trim() && typed !== typed.trim()) onText(typed.trim())
  }
  const mark = () => {
    if (isMarkedByTap && field.current?.value) field.current.select()
  }
  useEffect(() => {
    if (!startsTyping) return
    field.current?.focus()
    mark()
  }, [])
  const shown = read.current()
  // The text lacks the spaces around it, but the owner may go on typing after them. In a link or password,
  // the next letters would then follow a space that the owner doesn't see.
  const isShown = shown === text || (kind === 'text' && shown.trim() === text)
  const attributes = {
    onClick: mark,
    ...keyboard,
    ...more,
    value: isShown ? (field.current?.value ?? '') : text,
    autocomplete: 'off',
    onInput: edit,
    onChange: leave,
  } as const
  if (isLong) return <textarea ref={field} rows={1} {...attributes} />
  const type = isHidden ? hidden : keyboard.inputMode === 'tel' ? phone : plain
  return <input ref={field} {...attributes} {...type} />
}
