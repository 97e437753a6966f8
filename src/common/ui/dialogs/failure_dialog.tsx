import { pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { knownFailures } from '../../api/known_failures'
import { IconButton } from '../buttons/icon_button'
import { Labels } from '../labels'
import './failure_dialog.css'
import './utility_dialog.css'

interface FailureDialog {
  message: string
  closeIconSize: number
  /** Called after the "back" button has closed the dialog. */
  onBack?: () => void
}

/** Opens a dialog about a failure. Without a message it opens none: the owner needn't know of the failure. */
export function openFailureDialog({ message, closeIconSize, onBack }: FailureDialog) {
  if (!message) return undefined
  // A change that hung may have succeeded.
  const title = message === knownFailures.unknownAttempt ? undefined : 'সফল হয় নি।'
  return pageStack.openDialog(
    dialog => {
      const goBack = () => {
        dialog.close()
        onBack?.()
      }
      return (
        <div class="utility-dialog-column">
          <IconButton
            class="failure-dialog-close"
            path="assets/images/cross_button.svg"
            label={Labels.close}
            size={closeIconSize}
            onClick={() => dialog.close()}
          />
          <AssetImage class="failure-dialog-picture" path="assets/images/circle_question.svg" width={100} />
          {title && <h2 class="failure-dialog-title">{title}</h2>}
          <p class="failure-dialog-message">{message}</p>
          <button type="button" class="utility-dialog-link failure-dialog-back" onClick={goBack}>
            ফেরত যান
          </button>
        </div>
      )
    },
    { class: 'utility-dialog', label: title ?? message },
  )
}
