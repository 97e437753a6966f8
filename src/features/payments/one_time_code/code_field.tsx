import type { ReadonlySignal } from '@preact/signals'
import { Labels } from '../../../common/ui/labels'
import './code_field.css'
import { codeLength } from './one_time_code_state'

interface CodeFieldProps {
  code: ReadonlySignal<string>
  /** The number of refusals. The boxes shake each time it rises. */
  refusals: ReadonlySignal<number>
  /** Receives the whole text of the field, and the part that was just inserted. */
  onInput: (text: string, inserted: string) => void
}

/** Shows a box for each digit. An invisible field above them makes pasting and all keyboards work. */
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
        aria-label={Labels.code}
        aria-invalid={isRefused}
        onInput={({ currentTarget: field, data }) => {
          onInput(field.value, data ?? '')
          // Resets the field even if the code hasn't changed, for example after a seventh digit.
          field.value = code.peek()
        }}
        onClick={toEnd}
        onKeyDown={toEnd}
      />
    </div>
  )
}

/** Keeps the invisible cursor behind the last digit. */
function toEnd({ currentTarget: field }: { currentTarget: HTMLInputElement }) {
  const end = field.value.length
  if (field.selectionEnd !== end || field.selectionStart !== end) field.setSelectionRange(end, end)
}
