import type { Signal } from '@preact/signals'
import { useEffect, useId, useLayoutEffect, useRef, useState } from 'preact/hooks'
import { AssetImage } from '../../../assets/asset_image'
import { IconButton } from '../buttons/icon_button'
import { Spoken } from '../spoken'
import { amountFilter, inputFilter, numberFilter } from './input_filter'
import { AllowListInputFormatter, DecimalTextInputFormatter } from './input_formatters'
import './custom_form_widget.css'
import { type FieldRules, fieldError } from './field_error'
import type { FieldForm } from './field_form'

interface CustomFormWidgetProps extends FieldRules {
  /** Stands in the empty field. */
  hint: string
  label: string
  /** The form that checks and saves this field. */
  form?: FieldForm
  /** The field's text, when its owner holds it. */
  controller?: Signal<string>
  /** The first text when there is no controller. */
  initialValue?: string
  enabled?: boolean
  /** Tells why the field can't be used yet. */
  onDisabledTap?: () => void
  inputType?: InputType
  /** In place of the one that belongs to the type; made once, as every `inputFilter`. */
  filter?: ReturnType<typeof inputFilter>
  /** A password: hidden until its eye is tapped. */
  isSecret?: boolean
  /** Shows a value that is picked on another page: a tap calls `navigationMethod`. */
  isDropDown?: boolean
  navigationMethod?: () => void
  /** Path of the picture at the end of such a value. */
  dropDownIcon?: string
  /** Stands under the field, also beside an error. */
  help?: string
  /** Stands under the field for as long as it is given. */
  initialErrorText?: string
  onChanged?: (text: string) => void
  /** Takes the text when the form is saved. */
  variableValue?: (text: string) => void
}

/**
 * `number` takes whole numbers, `decimal` at most two decimals. `amount` does too, and refuses an edit that spoils the
 * number where `decimal` keeps what it can of it; `measure` is an amount with as many decimals as are typed.
 */
type InputType = 'text' | 'number' | 'decimal' | 'amount' | 'measure' | 'phone' | 'email'

const keyboards = {
  text: 'text',
  number: 'numeric',
  decimal: 'decimal',
  amount: 'decimal',
  measure: 'decimal',
  phone: 'tel',
  email: 'email',
} as const

const twoDecimals = new DecimalTextInputFormatter(2)
const filters: { [type in InputType]?: ReturnType<typeof inputFilter> } = {
  number: inputFilter(twoDecimals, new AllowListInputFormatter('[0-9]')),
  decimal: inputFilter(twoDecimals, new AllowListInputFormatter('^\\d+\\.?\\d{0,2}')),
  amount: amountFilter,
  measure: numberFilter,
}

/** Apart, because each kind of field may have other attributes. */
const shownText = { type: 'text' } as const
const hiddenText = { type: 'password' } as const

/** A labelled line of a form. */
export function CustomFormWidget(props: CustomFormWidgetProps) {
  const { hint, label, form, controller, enabled = true, inputType = 'text', isDropDown = false } = props
  const field = useRef<HTMLInputElement>(null)
  const id = useId()
  const [isRefused, setRefused] = useState(false)
  const [isShown, setShown] = useState(!props.isSecret)
  const [ownText, setOwnText] = useState(props.initialValue ?? '')
  const text = controller?.value ?? ownText

  const latest = useRef({ props, text })
  latest.current = { props, text }
  // The owner may have changed it since the field was drawn.
  const textNow = () => latest.current.props.controller?.peek() ?? latest.current.text

  useLayoutEffect(() => (props.filter ?? filters[inputType])?.(field.current), [inputType])
  useEffect(
    () =>
      form?.add({
        element: field.current!,
        validate() {
          const isFine = fieldError(textNow(), latest.current.props) === undefined
          setRefused(!isFine)
          return isFine
        },
        save: () => latest.current.props.variableValue?.(textNow()),
      }),
    [form],
  )

  const changed = (value: string) => {
    latest.current.text = value
    if (controller) controller.value = value
    else setOwnText(value)
    props.onChanged?.(value)
  }
  // Judged anew with every text, also one that was picked on another page.
  const error = (isRefused ? fieldError(text, props) : undefined) ?? props.initialErrorText
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: a disabled field can't be reached by keys
    <label
      class={error === undefined ? 'custom-form-widget' : 'custom-form-widget failed'}
      onClick={enabled ? undefined : props.onDisabledTap}
    >
      <span id={`${id}-label`} class="custom-form-widget-label">
        {label}
      </span>
      <span class="custom-form-widget-line">
        <input
          ref={field}
          class="custom-form-widget-input"
          {...(isShown ? shownText : hiddenText)}
          value={text}
          placeholder={hint}
          disabled={!enabled}
          inputMode={isDropDown ? 'none' : keyboards[inputType]}
          readOnly={isDropDown}
          autocomplete="off"
          aria-invalid={error !== undefined}
          aria-labelledby={`${id}-label`}
          aria-describedby={`${id}-error`}
          onInput={event => changed(event.currentTarget.value)}
          onClick={isDropDown ? props.navigationMethod : undefined}
          onKeyDown={event => {
            if (isDropDown && event.key === 'Enter') props.navigationMethod?.()
          }}
        />
        {isDropDown && <AssetImage path={props.dropDownIcon ?? 'assets/icons/arrow_drop_down.svg'} />}
        {props.isSecret && (
          <IconButton
            path={isShown ? 'assets/icons/visibility_off.svg' : 'assets/icons/visibility.svg'}
            label={isShown ? Spoken.hide : Spoken.show}
            onClick={() => setShown(!isShown)}
          />
        )}
      </span>
      <span id={`${id}-error`} class="custom-form-widget-error" aria-live="polite">
        {error}
      </span>
      {props.help && <span class="custom-form-widget-help">{props.help}</span>}
    </label>
  )
}
