import type { ComponentChildren } from 'preact'
import { AssetImage } from '../../../assets/asset_image'
import './select_line.css'

interface SelectLineProps {
  /** True while nothing is selected. The field then shows a hint in grey. */
  isEmpty?: boolean
  /** The `<select>`, or a button in its place. */
  children: ComponentChildren
}

/** Shows a `<select>` like the other fields of a form, and not in the phone's own style. */
export function SelectLine({ isEmpty = false, children }: SelectLineProps) {
  return (
    <span class={isEmpty ? 'select-line empty' : 'select-line'}>
      {children}
      <AssetImage path="assets/icons/arrow_drop_down.svg" />
    </span>
  )
}
