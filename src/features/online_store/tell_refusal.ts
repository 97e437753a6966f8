import { OwnerSignedOut, Refusal } from '../../common/api/api_failure'
import { showFailure, toasts } from '../../common/ui/toasts/toasts'

/** Shows why the back-end refused a change. After any other failure, shows only a general message. */
export function tellRefusal(error: unknown) {
  if (error instanceof Refusal || error instanceof OwnerSignedOut) showFailure(error)
  else toasts.showError('An error has occurred!')
}
