import { ProgressView } from '../dialogs/progress_dialog'

/** The utility dialogs of the payment screens. */
export class LedgrinCommonUtil {
  /** The view alone, for a page that loads. */
  static showProgressDialog() {
    return <ProgressView message="অপেক্ষা করুন..." isLarge />
  }
}
