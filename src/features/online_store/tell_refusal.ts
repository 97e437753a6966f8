import { OwnerHasLeft, Refusal } from '../../common/api/api_failure'
import { tellFailure, toasts } from '../../common/ui/toasts/toasts'

/** Tells why a change was refused, and of all else only that it has failed. */
export function tellRefusal(error: unknown) {
  if (error instanceof Refusal || error instanceof OwnerHasLeft) tellFailure(error)
  else toasts.showError('An error has occurred!')
}
