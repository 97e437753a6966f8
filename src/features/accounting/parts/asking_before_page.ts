import { failureText, isOffline } from '../../../common/api/api_failure'
import { OneChange } from '../../../common/ui/one_change'
import { toasts } from '../../../common/ui/toasts/toasts'

/**
 * Asks for what the next page shows. The owner may go back meanwhile: then nothing is given, and no page opens behind his
 * back.
 */
export const askingBeforePage = () =>
  new OneChange({
    message: 'অপেক্ষা করুন...',
    canBeGivenUp: true,
    onFailure: error => toasts.showPlain(isOffline(error) ? 'no internet' : failureText(error)),
  })
