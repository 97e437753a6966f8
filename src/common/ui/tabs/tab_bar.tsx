import type { Signal } from '@preact/signals'
import './tab_bar.css'

interface TabBarProps {
  labels: readonly string[]
  /** The index of the selected tab. `TabPages` uses the same signal. */
  current: Signal<number>
}

/** Shows the tabs of a screen, below its title bar. */
export function TabBar({ labels, current }: TabBarProps) {
  return (
    <div class="tab-bar" role="tablist">
      {labels.map((label, index) => (
        <button
          type="button"
          key={label}
          role="tab"
          aria-selected={index === current.value}
          onClick={() => {
            current.value = index
          }}
        >
          {label}
        </button>
      ))}
    </div>
  )
}
