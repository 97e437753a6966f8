import { AssetImage } from '../../../../assets/asset_image'
import { ColorUtils } from '../../../../common/ui/colors'
import './pick_row.css'

interface PickRowProps {
  label: string
  /** What was chosen; without it the row asks for a choice. */
  chosen?: string
  /** Asks in red: the product can't be saved without it. */
  isNeeded?: boolean
  isMissing?: boolean
  onClick: () => void
}

/** A line of a product's form whose value is chosen on a page of its own. */
export function PickRow({ label, chosen, isNeeded = false, isMissing = false, onClick }: PickRowProps) {
  return (
    <button type="button" class={isMissing ? 'pick-row missing' : 'pick-row'} onClick={onClick}>
      <span>{label}</span>
      {chosen === undefined ? (
        <b class={isNeeded ? 'pick-row-needed' : 'pick-row-open'}>যোগ করুন</b>
      ) : (
        <b>{chosen}</b>
      )}
      <AssetImage path="assets/icons/chevron_right.svg" color={ColorUtils.primary} />
    </button>
  )
}
