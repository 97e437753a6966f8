import { AssetImage } from '../../../assets/asset_image'
import './add_account_button.css'

/** Stands below the accounts that there are. */
export function AddAccountButton({ text, onClick }: { text: string; onClick: () => void }) {
  return (
    <button type="button" class="add-account-button" onClick={onClick}>
      <AssetImage path="assets/images/plus_icon.svg" />
      {text}
    </button>
  )
}
