import { Button } from '../../../common/ui/buttons/button'
import './add_account_button.css'

/** Stands below the accounts that there are. */
export function AddAccountButton({ text, onClick }: { text: string; onClick: () => void }) {
  return (
    <div class="add-account-button">
      <Button text={text} look="outlined" icon="assets/images/plus_icon.svg" onClick={onClick} />
    </div>
  )
}
