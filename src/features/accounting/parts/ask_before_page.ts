import { failureText, isOffline } from '../../../common/api/api_failure'
import { openProgressDialog } from '../../../common/ui/dialogs/progress_dialog'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'

/**
 * Asks for what the next page shows, behind the progress dialog. Gives nothing when that fails, of which a toast tells,
 * and when the owner has gone back meanwhile: no page may open behind his back.
 */
export async function askBeforePage<Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> {
  const dialog = openProgressDialog('অপেক্ষা করুন...')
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
