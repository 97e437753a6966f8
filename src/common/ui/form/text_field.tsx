import type { Signal } from '@preact/signals'
import type { ComponentChildren } from 'preact'
import { useEffect, useId, useRef, useState } from 'preact/hooks'
import { AssetImage } from '../../../assets/asset_image'
import { IconButton } from '../buttons/icon_button'
import { Labels } from '../labels'
import type { TextElement } from './apply_formatters'
import { type FieldRules, fieldError } from './field_error'
import type { FieldForm } from './field_form'
import { useChoice } from './use_choice'
import './text_field.css'
import { TextInput, type TextInputProps } from './text_input'

interface TextFieldProps
  extends FieldRules,
    Pick<TextInputProps, 'kind' | 'formatters' | 'most' | 'isLong' | 'startsTyping'> {
  label: ComponentChildren
  /** Placeholder. */
  hint: string
  /** The form that checks and saves this field. */
  form?: FieldForm
  /** The text, if the state of the page holds it. */
  text?: Signal<string>
  /** The initial text, if `text` is undefined. */
  initialText?: string
  /** A line below the text, or a box around it. */
  look?: 'line' | 'box'
  class?: string
  enabled?: boolean
  /** Called when the disabled field is tapped, to tell the owner why it is disabled. */
  onDisabledTap?: () => void
  /** True for a text that is hidden until the eye icon is tapped. */
  isSecret?: boolean
  /** Opens the page where the value is chosen. The field then opens no keyboard. */
  onPick?: () => void
  /** Path of the icon at the end of a field with `onPick`. */
  pickIcon?: string
  /** Shown below the field, and below its error. */
  help?: ComponentChildren
  /** An error from the page. Shown below the field, unless the field's own check has found one. */
  error?: string
  onChanged?: (text: string) => void
  /** Called with the text when the form is saved. */
  onSave?: (text: string) => void
}

/** Shows a labelled text field of a form. */
export function TextField(props: TextFieldProps) {
  const { hint, label, form, enabled = true, isSecret = false, onPick, look = 'line' } = props
  const field = useRef<TextElement>(null)
  const id = useId()
  const [isRefused, setRefused] = useState(false)
  const [isHidden, setHidden] = useState(isSecret)
  const [ownText, setOwnText] = useState(props.initialText ?? '')
  const text = props.text?.value ?? ownText

  const latest = useRef({ props, text })
  latest.current = { props, text }
  // The page may have changed the text since the last rendering.
  const textNow = () => latest.current.props.text?.peek() ?? latest.current.text
  useEffect(
    () =>
      form?.add({
        element: field.current!,
        validate() {
          const isFine = fieldError(textNow(), latest.current.props) === undefined
          setRefused(!isFine)
          return isFine
        },
        save: () => latest.current.props.onSave?.(textNow()),
      }),
    [form],
  )

  const pick = useChoice(form, text, onPick)
  const changed = (value: string) => {
    latest.current.text = value
    if (props.text) props.text.value = value
    else setOwnText(value)
    form?.touch()
    props.onChanged?.(value)
  }
  // Checked at each rendering, so that the error disappears as soon as the text is valid.
  const error = (isRefused ? fieldError(text, props) : undefined) ?? props.error
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: a disabled field can't be reached by keys
    <label
      class={`text-field ${look} ${error === undefined ? '' : 'failed'} ${props.class ?? ''}`}
      onClick={enabled ? undefined : props.onDisabledTap}
    >
      <span id={`${id}-label`} class="text-field-label">
        {label}
      </span>
      <span class="text-field-frame">
        <TextInput
          ref={field}
          kind={isSecret ? 'code' : props.kind}
          formatters={props.formatters}
          most={props.most}
          isLong={props.isLong}
          isHidden={isHidden}
          startsTyping={props.startsTyping}
          text={text}
          onText={changed}
          placeholder={hint}
          disabled={!enabled}
          aria-invalid={error !== undefined}
          aria-labelledby={`${id}-label`}
          aria-describedby={`${id}-error`}
          {...(onPick && picked(pick))}
        />
        {onPick && <AssetImage path={props.pickIcon ?? 'assets/icons/arrow_drop_down.svg'} />}
        {isSecret && (
          <IconButton
            path={isHidden ? 'assets/icons/visibility.svg' : 'assets/icons/visibility_off.svg'}
            label={isHidden ? Labels.show : Labels.hide}
            onClick={() => setHidden(!isHidden)}
          />
        )}
      </span>
      <span id={`${id}-error`} class="text-field-error" aria-live="polite">
        {error}
      </span>
      {props.help && <span class="text-field-help">{props.help}</span>}
    </label>
  )
}

/** Returns the attributes of a field whose value is chosen on another page. */
function picked(onPick: () => void) {
  return {
    readOnly: true,
    inputMode: 'none',
    onClick: onPick,
    onKeyDown: ({ key }: KeyboardEvent) => {
      if (key === 'Enter') onPick()
    },
  } as const
}
