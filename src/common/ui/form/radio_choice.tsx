import type { Signal } from '@preact/signals'
import './radio_choice.css'

interface RadioChoiceProps<Value extends string> {
  label: string
  /** Tells the page's choices apart. */
  name: string
  choices: readonly (readonly [value: Value, label: string])[]
  chosen: Signal<Value>
}

/** One of a few, all in sight. */
export function RadioChoice<Value extends string>({ label, name, choices, chosen }: RadioChoiceProps<Value>) {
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
            }}
          />
          {label}
        </label>
      ))}
    </fieldset>
  )
}
