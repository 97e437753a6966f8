import { Button } from '../../../common/ui/buttons/button'
import './add_account_button.css'

/** Shows the button below a list of accounts or heads that adds another one. */
export function AddAccountButton({ text, onClick }: { text: string; onClick: () => void }) {
  return (
    <div class="add-account-button">
      <Button text={text} look="outlined" icon="assets/images/plus_icon.svg" onClick={onClick} />
    </div>
  )
}
