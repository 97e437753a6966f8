import type { Signal } from '@preact/signals'
import type { FieldForm } from './field_form'
import './radio_choice.css'

interface RadioChoiceProps<Value extends string | number> {
  label: string
  /** The name of the radio group, which must be unique on the page. */
  name: string
  choices: readonly (readonly [value: Value, label: string])[]
  chosen: Signal<Value>
  /** The form that this choice belongs to. */
  form?: FieldForm
}

/** Shows a few choices as radio buttons. */
export function RadioChoice<Value extends string | number>({
  label,
  name,
  choices,
  chosen,
  form,
}: RadioChoiceProps<Value>) {
  return (
    <fieldset class="radio-choice">
      <legend>{label}</legend>
      {choices.map(([value, label]) => (
        <label key={value}>
          <input
            type="radio"
            name={name}
            checked={chosen.value === value}
            onChange={() => {
              chosen.value = value
              form?.touch()
            }}
          />
          {label}
        </label>
      ))}
    </fieldset>
  )
}
