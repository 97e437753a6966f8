import { AssetImage } from '../../assets/asset_image'
import './edit_action.css'

/** In the bar of a page that only shows what another one can change. */
export function EditAction({ onClick }: { onClick: () => void }) {
  return (
    <button type="button" class="edit-action" onClick={onClick}>
      <AssetImage path="assets/images/edit_pen.svg" width={20} />
      এডিট করুন
    </button>
  )
}
