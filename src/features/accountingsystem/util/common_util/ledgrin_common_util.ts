import { openProgressDialog } from '../../../../common/utils/common_util/progress_dialog'

/** The utility dialogs of the accounting screens. */
export class LedgrinCommonUtil {
  static showProgressDialog = openProgressDialog
}
