import type { ComponentChildren } from 'preact'
import './switch_row.css'

interface SwitchRowProps {
  label: ComponentChildren
  isOn: boolean
  onToggle: () => void
  /** Stands under the line while the switch has to be set in another way. */
  error?: string
  class?: string
}

/** A line with a switch at its end. The whole line takes the tap. */
export function SwitchRow({ label, isOn, onToggle, error, class: look = '' }: SwitchRowProps) {
  return (
    <>
      <button
        type="button"
        role="switch"
        aria-checked={isOn}
        class={`switch-row ${look} ${error ? 'failed' : ''}`}
        onClick={onToggle}
      >
        {label}
      </button>
      {error && (
        <p class="switch-row-error" role="alert">
          {error}
        </p>
      )}
    </>
  )
}
