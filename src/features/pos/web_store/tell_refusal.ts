import { Refusal } from '../../../common/api/api_failure'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'

/** Tells why a change was refused, and of all else only that it has failed. */
export function tellRefusal(error: unknown) {
  ToastUtils.instance.showError(error instanceof Refusal ? error.message : 'An error has occurred!')
}
