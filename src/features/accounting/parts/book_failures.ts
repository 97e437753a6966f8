import { failureText } from '../../../common/api/api_failure'
import { NetworkChecker } from '../../../common/api/network_checker'
import { openFailureDialog } from '../../../common/ui/dialogs/failure_dialog'
import { openNoInternetDialog } from '../../../common/ui/dialogs/no_internet_dialog'

interface Leavable {
  close(): void
}

/** Tells in dialogs what keeps a page from loading. */
export const inDialogs = (page: Leavable) => ({
  onFailure: (error: unknown) => tellInDialog(failureText(error)),
  onOffline: () => waitForNetwork(page),
})

/** Either button of the dialog leaves the given page too: without what it asked for there is nothing to do on it. */
export function tellInDialog(message: string, page?: Leavable) {
  const leave = () => page?.close()
  openFailureDialog({ message, closeIconSize: 16, onCross: leave, onBack: leave })
}

/** The page loads by itself once there is a network, and then the dialog goes too. Its button leaves the page. */
export function waitForNetwork(page: Leavable) {
  const dialog = openNoInternetDialog('large', () => page.close())
  void NetworkChecker.instance.untilConnected().then(() => dialog.close())
}
