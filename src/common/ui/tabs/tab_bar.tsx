import type { Signal } from '@preact/signals'
import './tab_bar.css'

interface TabBarProps {
  labels: readonly string[]
  /** The place of the tab on show; the pages below follow it, and it follows them. */
  current: Signal<number>
}

/** The names of a screen's tabs, under its bar. */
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
