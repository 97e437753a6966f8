import './select_field.css'

interface SelectFieldProps {
  label: string
  choices: readonly { key: string; label: string }[]
  /** The key of one of them. */
  chosen: string | undefined
  onChoose: (key: string) => void
}

/** A line of a form whose value is one of the phone's own list. */
export function SelectField({ label, choices, chosen, onChoose }: SelectFieldProps) {
  return (
    <label class="select-field">
      <span>{label}</span>
      <select value={chosen} onChange={event => onChoose(event.currentTarget.value)}>
        {choices.map(({ key, label }) => (
          <option key={key} value={key}>
            {label}
          </option>
        ))}
      </select>
    </label>
  )
}
