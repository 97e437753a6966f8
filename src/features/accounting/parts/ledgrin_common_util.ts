import type { Handle } from '../../../app/page_stack'
import { NetworkChecker } from '../../../common/api/network_checker'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import { openFailureDialog } from '../../../common/ui/dialogs/failure_dialog'
import { openLeaveEntryDialog } from '../../../common/ui/dialogs/leave_entry_dialog'
import { openNoInternetDialog } from '../../../common/ui/dialogs/no_internet_dialog'
import { openProgressDialog } from '../../../common/ui/dialogs/progress_dialog'
import { openSuccessDialog } from '../../../common/ui/dialogs/success_dialog'

const entryTypes = ['income', 'expense', 'transfer']

/** The utility dialogs of the accounting screens. */
export class LedgrinCommonUtil {
  /** Shown until the caller closes it by its handle, or the user goes back. */
  static showProgressDialog = openProgressDialog

  /** Its button only closes it: what was typed stays. */
  static showNoInternetDialog() {
    openNoInternetDialog('large')
  }

  /**
   * For a page that loads by itself once there is a network: then the dialog goes too. Its button leaves the page as the
   * back key does: the one below only loads too, and loses what it shows, if something has changed.
   */
  static showWaitForInternetDialog(page: Handle<unknown>) {
    const dialog = openNoInternetDialog('large', () => (page.onBack ?? page.close)())
    void NetworkChecker.instance.untilConnected().then(() => dialog.close())
  }

  /** Both controls leave the given page too, if there is one. */
  static somethingWentWrongDialog(message: string, page?: Handle<unknown>) {
    const leave = () => page?.close(true)
    openFailureDialog({ message, closeIconSize: 16, onCross: leave, onBack: leave })
  }

  /** Ends with false when the dialog has closed. */
  static async showSingleButtonDialog(message: string): Promise<false> {
    await openSuccessDialog(message, 'large').result
    return false
  }

  /** Leaving closes the page with `isReload` and, for the three kinds of entry, tells the host. */
  static showAreYouSureToLeaveEntryDialog(
    page: Handle<unknown>,
    message: string,
    stayButton: string,
    { isReload = false, source = '', type = '' } = {},
  ) {
    openLeaveEntryDialog(message, stayButton, () => {
      LedgrinCommonUtil.commonEvent(source, type)
      page.close(isReload)
    })
  }

  static commonEvent(source: string, type: string) {
    if (!entryTypes.includes(type)) return
    EventHandler.entryListEventData({
      eventName: 'leave_form',
      medium: EventHandler.lastClassName,
      source,
      type,
    })
  }
}
