import { AssetImage } from '../../../../assets/asset_image'
import './add_link.css'

interface AddLinkProps {
  label: string
  /** Path of the icon before the text. */
  icon?: string
  onClick: () => void
}

/** Shows a link below a list that adds an entry. */
export function AddLink({ label, icon = 'assets/images/pos/plus_green.svg', onClick }: AddLinkProps) {
  return (
    <button type="button" class="add-link" onClick={onClick}>
      <AssetImage path={icon} />
      {label}
    </button>
  )
}
