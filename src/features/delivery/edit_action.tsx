import { AssetImage } from '../../assets/asset_image'
import './edit_action.css'

/**
 * Shows the edit button in the title bar of a page that only shows data. It opens another page to change
 * them.
 */
export function EditAction({ onClick }: { onClick: () => void }) {
  return (
    <button type="button" class="edit-action" onClick={onClick}>
      <AssetImage path="assets/images/edit_pen.svg" width={20} />
      এডিট করুন
    </button>
  )
}
