import { pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { IconButton } from '../buttons/icon_button'
import { Labels } from '../labels'
import './leave_entry_dialog.css'
import { PillButton } from './pill_button'
import './utility_dialog.css'

/** Asks the owner whether to leave an unfinished entry. */
export function openLeaveEntryDialog(message: string, stayButton: string, onLeave: () => void) {
  const title = 'আপনি কি নিশ্চিত?'
  return pageStack.openDialog(
    dialog => (
      <div class="utility-dialog-column">
        <IconButton
          class="leave-entry-dialog-close"
          path="assets/images/cross_button.svg"
          label={Labels.close}
          size={13}
          onClick={() => dialog.close()}
        />
        <AssetImage path="assets/images/circle_question.svg" width={85} />
        <h2 class="leave-entry-dialog-title">{title}</h2>
        <p class="leave-entry-dialog-message">{message}</p>
        <PillButton text={stayButton} size="small" onClick={() => dialog.close()} />
        <button
          type="button"
          class="utility-dialog-link leave-entry-dialog-leave"
          onClick={() => {
            dialog.close()
            onLeave()
          }}
        >
          না, এখন নয়
        </button>
      </div>
    ),
    { class: 'utility-dialog', label: title },
  )
}
