import { failureText, isOffline, mayBeMade } from '../../../common/api/api_failure'
import type { Envelope } from '../../../common/api/envelope'
import { knownFailures } from '../../../common/api/known_failures'
import { network } from '../../../common/api/network'
import { openNoInternetDialog } from '../../../common/ui/dialogs/no_internet_dialog'
import { openSuccessDialog } from '../../../common/ui/dialogs/success_dialog'
import { OneChange } from '../../../common/ui/one_change'
import { bookHasChanged } from './book_version'
import { tellInDialog } from './tell_in_dialog'

interface Heard {
  /** The back-end answered, but with another code than 200. */
  onRefusal?: (reply: Envelope) => void
  /** Takes the place of the dialog that tells of it. */
  showRefusal?: (reply: Envelope) => void
  /** There was no answer that could be read. */
  onFailure?: (message: string) => void
}

/**
 * What a page changes in the book, one change at a time. Whatever goes wrong is told in a dialog that leaves the page as
 * it is.
 */
export class BookChange {
  readonly #change = new OneChange({ message: 'অপেক্ষা করুন...' })

  /** Whether the book has changed by it, or may have. */
  hasChanged = false

  /** Gives the reply when the owner has read that it worked. */
  async make<Reply extends Envelope>(
    work: () => Promise<Reply>,
    success: string,
    heard: Heard = {},
  ): Promise<Reply | undefined> {
    const reply = await this.#send(work, heard)
    if (!reply) return undefined
    await openSuccessDialog(success, 'large').result
    // Not before, or this page would load what it is about to leave.
    this.#tellOfChange()
    return reply
  }

  async #send<Reply extends Envelope>(
    work: () => Promise<Reply>,
    { onRefusal, showRefusal = showInDialog, onFailure }: Heard,
  ) {
    const send = async () => {
      await network.insist()
      return work()
    }
    const reply = (await this.#change.make(send, error => {
      if (isOffline(error)) return openNoInternetDialog('large')
      if (mayBeMade(error)) this.#tellOfChange()
      onFailure?.(failureText(error))
      tellInDialog(failureText(error))
    })) as Reply | undefined
    if (!reply || reply.code === 200) return reply
    onRefusal?.(reply)
    showRefusal(reply)
    return undefined
  }

  #tellOfChange() {
    this.hasChanged = true
    bookHasChanged()
  }
}

const showInDialog = ({ message }: Envelope) => tellInDialog(message || knownFailures.generic)
