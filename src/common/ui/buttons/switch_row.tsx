import type { ComponentChildren } from 'preact'
import './switch_row.css'

interface SwitchRowProps {
  label: ComponentChildren
  isOn: boolean
  onToggle: () => void
  /** Shown below the row while the switch is in the wrong position. */
  error?: string
  class?: string
}

/** Shows a row with a switch at its end. A tap anywhere on the row toggles the switch. */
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
