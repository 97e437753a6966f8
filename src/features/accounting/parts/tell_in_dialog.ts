import { failureText } from '../../../common/api/api_failure'
import { openFailureDialog } from '../../../common/ui/dialogs/failure_dialog'

/** How the books tell what went wrong. The page behind the dialog stays as it is. */
export function tellInDialog(message: string) {
  openFailureDialog({ message, closeIconSize: 16 })
}

/** For what a page of the books asks. Without a network the page itself says so. */
export const inDialog = { onFailure: (error: unknown) => tellInDialog(failureText(error)) }
