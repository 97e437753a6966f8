import { failureText, isOffline } from '../../../common/api/api_failure'
import { OneChange } from '../../../common/ui/one_change'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'

/**
 * Asks for what the next page shows. The owner may go back meanwhile: then nothing is given, and no page opens behind his
 * back.
 */
export const askingBeforePage = () =>
  new OneChange({
    message: 'অপেক্ষা করুন...',
    canBeGivenUp: true,
    onFailure: error => ToastUtils.instance.showPlain(isOffline(error) ? 'no internet' : failureText(error)),
  })
