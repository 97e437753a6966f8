import { ChoiceCard, type ChoiceCardProps } from '../../../../common/ui/form/choice_card'
import './pick_row.css'

interface PickRowProps extends ChoiceCardProps {
  /** True if the product can't be saved without the value. A missing value is then red. */
  isNeeded?: boolean
}

/** Shows a row of the product form whose value is chosen on another page. */
export function PickRow({ isNeeded = false, ...row }: PickRowProps) {
  const look = row.chosen !== undefined ? 'chosen' : isNeeded ? 'needed' : 'open'
  return <ChoiceCard {...row} class={`pick-row ${look}`} iconColor="var(--primary)" />
}
