import type { ReadonlySignal } from '@preact/signals'
import { Spoken } from '../../../common/ui/spoken'
import './code_field.css'
import { codeLength } from './one_time_code_state'

interface CodeFieldProps {
  code: ReadonlySignal<string>
  /** With each one the boxes shake anew. */
  refusals: ReadonlySignal<number>
  /** Gets the field's whole text, and what has just come in. */
  onInput: (text: string, inserted: string) => void
}

/** A box for each digit. Over them lies one invisible field, so that pasting and every keyboard work as anywhere. */
export function CodeField({ code, refusals, onInput }: CodeFieldProps) {
  const digits = code.value
  const isRefused = refusals.value > 0
  return (
    <div class={isRefused ? 'code-field failed' : 'code-field'}>
      {Array.from({ length: codeLength }, (_, index) => (
        <span
          key={`${refusals.value} ${index}`}
          class={`code-field-box ${digits[index] ? 'filled' : ''} ${index === digits.length ? 'next' : ''}`}
          aria-hidden="true"
        >
          {digits[index]}
        </span>
      ))}
      <input
        class="code-field-input"
        value={digits}
        inputMode="numeric"
        autocomplete="one-time-code"
        aria-label={Spoken.code}
        aria-invalid={isRefused}
        onInput={({ currentTarget: field, data }) => {
          onInput(field.value, data ?? '')
          // Also where nothing has changed for the page, such as after a seventh digit.
          field.value = code.peek()
        }}
        onClick={toEnd}
        onKeyDown={toEnd}
      />
    </div>
  )
}

/** Nobody sees the cursor, so it always stands behind the last digit. */
function toEnd({ currentTarget: field }: { currentTarget: HTMLInputElement }) {
  const end = field.value.length
  if (field.selectionEnd !== end || field.selectionStart !== end) field.setSelectionRange(end, end)
}
