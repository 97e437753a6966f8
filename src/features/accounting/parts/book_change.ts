import { failureText, isOffline, mayHaveSucceeded } from '../../../common/api/api_failure'
import type { Envelope } from '../../../common/api/envelope'
import { knownFailures } from '../../../common/api/known_failures'
import { network } from '../../../common/api/network'
import { openNoInternetDialog } from '../../../common/ui/dialogs/no_internet_dialog'
import { openSuccessDialog } from '../../../common/ui/dialogs/success_dialog'
import { OneChange } from '../../../common/ui/one_change'
import { markBookChanged } from './book_version'
import { showErrorDialog } from './show_error_dialog'

interface BookChangeCallbacks {
  /** Called if the code of the reply is not 200. */
  onRefusal?: (reply: Envelope) => void
  /** Replaces the dialog that shows the refusal. */
  showRefusal?: (reply: Envelope) => void
  /** Called if there was no readable reply. Not called if the phone has no network. */
  onFailure?: (message: string) => void
}

/**
 * Sends the changes that a page makes in the books, one at a time. A failure is shown in a dialog, and the
 * page stays as it is.
 */
export class BookChange {
  readonly #change = new OneChange({ message: 'অপেক্ষা করুন...' })

  /** True if a change was made, or may have been made because its reply was lost. */
  hasChanged = false

  /**
   * Sends a change and shows that it succeeded. Resolves with the reply when the owner has closed that
   * dialog, or with undefined if the change failed.
   */
  async make<Reply extends Envelope>(
    work: () => Promise<Reply>,
    success: string,
    callbacks: BookChangeCallbacks = {},
  ): Promise<Reply | undefined> {
    const reply = await this.#send(work, callbacks)
    if (!reply) return undefined
    await openSuccessDialog(success, 'large').result
    // Only after the dialog is closed. Otherwise this page would reload just before its caller closes it.
    this.#tellOfChange()
    return reply
  }

  async #send<Reply extends Envelope>(
    work: () => Promise<Reply>,
    { onRefusal, showRefusal = showInDialog, onFailure }: BookChangeCallbacks,
  ) {
    const send = async () => {
      await network.assertOnline()
      return work()
    }
    const reply = (await this.#change.run(send, error => {
      if (isOffline(error)) return openNoInternetDialog('large')
      if (mayHaveSucceeded(error)) this.#tellOfChange()
      onFailure?.(failureText(error))
      showErrorDialog(failureText(error))
    })) as Reply | undefined
    if (!reply || reply.code === 200) return reply
    onRefusal?.(reply)
    showRefusal(reply)
    return undefined
  }

  #tellOfChange() {
    this.hasChanged = true
    markBookChanged()
  }
}

const showInDialog = ({ message }: Envelope) => showErrorDialog(message || knownFailures.generic)
