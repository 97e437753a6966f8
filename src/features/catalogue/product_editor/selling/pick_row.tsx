import { ChoiceCard, type ChoiceCardProps } from '../../../../common/ui/form/choice_card'
import './pick_row.css'

interface PickRowProps extends ChoiceCardProps {
  /** Asks in red: the product can't be saved without it. */
  isNeeded?: boolean
}

/** A line of a product's form whose value is chosen on a page of its own. */
export function PickRow({ isNeeded = false, ...row }: PickRowProps) {
  const look = row.chosen !== undefined ? 'chosen' : isNeeded ? 'needed' : 'open'
  return <ChoiceCard {...row} class={`pick-row ${look}`} iconColor="var(--primary)" />
}
