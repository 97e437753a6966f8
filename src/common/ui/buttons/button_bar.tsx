import type { ComponentChildren } from 'preact'
import './button_bar.css'

/** Shows the bar below a page, with its buttons side by side. */
export function ButtonBar({ children }: { children: ComponentChildren }) {
  return <div class="button-bar">{children}</div>
}
