import { type Handle, pageStack } from '../../../app/page_stack'
import { openFailureDialog } from './failure_dialog'
import { openNoInternetDialog } from './no_internet_dialog'
import { ProgressView } from './progress_dialog'
import { openSuccessDialog } from './success_dialog'
import { openWrongDataDialog } from './wrong_data_dialog'

const added = 'সফল ভাবে যোগ হয়েছে'

/** The utility dialogs of the payment screens. The accounting screens have a class of the same name. */
export class LedgrinCommonUtil {
  /** Its button leaves the given page; without one it only closes the dialog. */
  static showNoInternetDialog(page?: Handle<unknown>) {
    return openNoInternetDialog('medium', () => page?.close(true))
  }

  /** The way "back" and the cross each leave so many pages as well, the given one first. */
  static somethingWentWrongDialog(
    message: string,
    page: Handle<unknown>,
    { back, cross }: { back: number; cross: number },
  ) {
    return openFailureDialog({
      message,
      closeIconSize: 18,
      onBack: () => pageStack.leave(page, back, true),
      onCross: () => pageStack.leave(page, cross, true),
    })
  }

  /** The dialog stays open while `retry` runs, which closes it by its handle. */
  static showDoubleButtonDialog(retry: (dialog: Handle) => void) {
    openWrongDataDialog(retry)
  }

  /** Opens the next page once the user has confirmed. */
  static showSingleButtonDialogWithOutValue(openNext: () => unknown) {
    openSuccessDialog(added, 'medium', openNext)
  }

  /** Ends with false when the dialog has closed. */
  static async showSingleButtonDialog(): Promise<false> {
    await openSuccessDialog(added, 'large').result
    return false
  }

  /** The view alone, for a page that loads. */
  static showProgressDialog() {
    return <ProgressView message="অপেক্ষা করুন..." isLarge />
  }
}
