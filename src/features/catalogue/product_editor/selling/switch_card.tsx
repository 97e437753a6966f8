import type { ComponentProps } from 'preact'
import { SwitchRow } from '../../../../common/ui/buttons/switch_row'
import './switch_card.css'

/** A switch of a product's form, which brings in or takes away what stands under it. */
export function SwitchCard(row: Omit<ComponentProps<typeof SwitchRow>, 'class'>) {
  return <SwitchRow {...row} class="switch-card" />
}
