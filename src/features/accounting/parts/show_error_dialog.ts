import { failureText } from '../../../common/api/api_failure'
import { openFailureDialog } from '../../../common/ui/dialogs/failure_dialog'

/** Shows an error in a dialog. The page behind it stays as it is. */
export function showErrorDialog(message: string) {
  openFailureDialog({ message, closeIconSize: 16 })
}

/** Options for a `Loaded` that shows errors in a dialog. The page itself shows a missing network. */
export const errorsInDialog = { onFailure: (error: unknown) => showErrorDialog(failureText(error)) }
