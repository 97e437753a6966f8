import { amountFilter } from '../../../common/ui/form/input_filter'
import './boxed_field.css'

interface BoxedFieldProps {
  label: string
  placeholder: string
  value: string
  onText: (text: string) => void
  isAmount?: boolean
  maxLength?: number
}

export function BoxedField({ label, onText, isAmount = false, ...field }: BoxedFieldProps) {
  return (
    <label class="boxed-field">
      {label}
      <input
        {...field}
        ref={isAmount ? amountFilter : undefined}
        inputMode={isAmount ? 'decimal' : 'text'}
        autocomplete="off"
        onInput={event => onText(event.currentTarget.value)}
      />
    </label>
  )
}
