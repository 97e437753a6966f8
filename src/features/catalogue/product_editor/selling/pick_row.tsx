import { ChoiceCard, type ChoiceCardProps } from '../../../../common/ui/form/choice_card'
import './pick_row.css'

interface PickRowProps extends ChoiceCardProps {
  /** True to show a missing value in red, since the product can't be saved without it. */
  isNeeded?: boolean
}

/** A row of the product form whose value is chosen on another page. */
export function PickRow({ isNeeded = false, ...row }: PickRowProps) {
  const look = row.chosen !== undefined ? 'chosen' : isNeeded ? 'needed' : 'open'
  return <ChoiceCard {...row} class={`pick-row ${look}`} iconColor="var(--primary)" />
}
