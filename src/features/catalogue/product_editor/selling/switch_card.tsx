import type { ComponentProps } from 'preact'
import { SwitchRow } from '../../../../common/ui/buttons/switch_row'
import './switch_card.css'

/** Shows a switch of the product form. Most of them show or hide the fields below. */
export function SwitchCard(row: Omit<ComponentProps<typeof SwitchRow>, 'class'>) {
  return <SwitchRow {...row} class="switch-card" />
}
