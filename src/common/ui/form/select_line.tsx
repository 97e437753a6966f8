import type { ComponentChildren } from 'preact'
import { AssetImage } from '../../../assets/asset_image'
import './select_line.css'

interface SelectLineProps {
  /** Then a hint stands in for the answer. */
  isEmpty?: boolean
  /** What opens the list: a select, or a button. */
  children: ComponentChildren
}

/** A list to choose from looks as the other lines of its form do, whatever the phone's own fields look like. */
export function SelectLine({ isEmpty = false, children }: SelectLineProps) {
  return (
    <span class={isEmpty ? 'select-line empty' : 'select-line'}>
      {children}
      <AssetImage path="assets/icons/arrow_drop_down.svg" />
    </span>
  )
}
