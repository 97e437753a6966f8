import type { FieldForm } from './field_form'
import './select_field.css'
import { SelectLine } from './select_line'

interface SelectFieldProps {
  label: string
  choices: readonly { key: string; label: string }[]
  /** The key of the selected choice. */
  chosen: string | undefined
  onChoose: (key: string) => void
  /** The form that this choice belongs to. */
  form?: FieldForm
}

/** Shows a labelled form field with the phone's own selection list. */
export function SelectField({ label, choices, chosen, onChoose, form }: SelectFieldProps) {
  const choose = (key: string) => {
    form?.touch()
    onChoose(key)
  }
  return (
    <label class="select-field">
      <span>{label}</span>
      <SelectLine>
        <select value={chosen} onChange={event => choose(event.currentTarget.value)}>
          {choices.map(({ key, label }) => (
            <option key={key} value={key}>
              {label}
            </option>
          ))}
        </select>
      </SelectLine>
    </label>
  )
}
