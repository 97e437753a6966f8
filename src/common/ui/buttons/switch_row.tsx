import type { ComponentChildren } from 'preact'
import './switch_row.css'

interface SwitchRowProps {
  label: ComponentChildren
  isOn: boolean
  onToggle: () => void
  class?: string
}

/** A line with a switch at its end. The whole line takes the tap. */
export function SwitchRow({ label, isOn, onToggle, class: look = '' }: SwitchRowProps) {
  return (
    <button type="button" role="switch" aria-checked={isOn} class={`switch-row ${look}`} onClick={onToggle}>
      {label}
    </button>
  )
}
