import { openProgressDialog } from '../../../../common/utils/dialogs/progress_dialog'
import { ToastUtils } from '../../../../common/utils/toast_utils'
import {
  convertNumber,
  convertNumberDigits,
  getDateInBangla,
  getDateInEditFormat,
  getDateInEditFormatForAPI,
} from './bengali_texts'

/** The utility dialogs, texts and short messages of the accounting screens. */
export class LedgrinCommonUtil {
  static showProgressDialog = openProgressDialog
  static convertNumber = convertNumber
  static convertNumberDigits = convertNumberDigits
  static getDateInBangla = getDateInBangla
  static getDateInEditFormat = getDateInEditFormat
  static getDateInEditFormatForAPI = getDateInEditFormatForAPI
  static showToast = ToastUtils.instance.showPlain
  static showStyledSnackBar = ToastUtils.instance.showSnackBar
}
