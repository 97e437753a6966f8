import { AssetImage } from '../../../../assets/asset_image'
import './add_link.css'

interface AddLinkProps {
  label: string
  /** Path of the picture before it. */
  icon?: string
  onClick: () => void
}

/** Stands under a list and leads to one more entry. */
export function AddLink({ label, icon = 'assets/images/pos/plus_green.svg', onClick }: AddLinkProps) {
  return (
    <button type="button" class="add-link" onClick={onClick}>
      <AssetImage path={icon} />
      {label}
    </button>
  )
}
