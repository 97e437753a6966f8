import { failureText, isOffline } from '../../../common/api/api_failure'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import { LedgrinCommonUtil } from './ledgrin_common_util'

/**
 * Asks for what the next page shows, behind the progress dialog. Gives nothing when that fails, of which a toast tells,
 * and when the owner has gone back meanwhile: no page may open behind his back.
 */
export async function askBeforePage<Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> {
  const dialog = LedgrinCommonUtil.showProgressDialog('অপেক্ষা করুন...')
  const outcome = await ask().then(
    answer => () => answer,
    error => () => {
      ToastUtils.instance.showPlain(isOffline(error) ? 'no internet' : failureText(error))
      return undefined
    },
  )
  if (!dialog.isOpen) return undefined
  dialog.close()
  return outcome()
}
