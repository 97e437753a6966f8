import { failureText, isOffline } from '../../../common/api/api_failure'
import { OneChange } from '../../../common/ui/one_change'
import { toasts } from '../../../common/ui/toasts/toasts'

/**
 * Returns a `OneChange` that loads what the next page shows. If the owner goes back before the reply, `run`
 * resolves with undefined, and the caller must not open the page.
 */
export const loadingBeforePage = () =>
  new OneChange({
    message: 'অপেক্ষা করুন...',
    isCancellable: true,
    onFailure: error => toasts.showPlain(isOffline(error) ? 'no internet' : failureText(error)),
  })
