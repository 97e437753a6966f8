import { OwnerHasLeft, Refusal } from '../../common/api/api_failure'
import { ToastUtils, tellFailure } from '../../common/ui/toasts/toast_utils'

/** Tells why a change was refused, and of all else only that it has failed. */
export function tellRefusal(error: unknown) {
  if (error instanceof Refusal || error instanceof OwnerHasLeft) tellFailure(error)
  else ToastUtils.instance.showError('An error has occurred!')
}
