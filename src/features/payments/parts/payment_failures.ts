import { type Handle, pageStack } from '../../../app/page_stack'
import { failureText, isOffline } from '../../../common/api/api_failure'
import { openFailureDialog } from '../../../common/ui/dialogs/failure_dialog'
import { openNoInternetDialog } from '../../../common/ui/dialogs/no_internet_dialog'
import { Loaded } from '../../../common/ui/loaded'

/**
 * Shows the failures of a page, in one dialog at a time. The dialog closes with the page. While another page
 * is on top, the dialog waits until the owner returns.
 */
export class PaymentFailures {
  #dialog: Handle | undefined
  #message = ''

  constructor(private readonly page: Handle<unknown>) {
    void page.result.then(() => this.#dialog?.close())
  }

  /** Returns a `Loaded` for data that the page needs. Without a network, the page itself waits for one. */
  loaded<Value>(ask: () => Promise<Value>): Loaded<Value> {
    return new Loaded(this.page, () => this.clearAfter(ask()), { onFailure: this.showAndLeave })
  }

  /** Closes the dialog about an earlier failure when the reply arrives. */
  async clearAfter<Value>(answer: Promise<Value>): Promise<Value> {
    const value = await answer
    this.#dialog?.close()
    return value
  }

  /**
   * Shows a failure. "Back" in the dialog also leaves the page; the cross keeps it open for another attempt.
   */
  showAndLeave = (error: unknown) => this.#showDialog(error, () => (this.page.onBack ?? this.page.close)())
  /** Shows a failure after which the page is still usable. Both buttons only close the dialog. */
  show = (error: unknown) => this.#showDialog(error)

  #showDialog(error: unknown, onBack?: () => void) {
    const message = failureText(error)
    if (!this.page.isOpen || (this.#dialog?.isOpen && this.#message === message)) return
    this.#dialog?.close()
    this.#message = message
    if (isCovered(this.page)) {
      const stop = this.page.onUncovered(() => {
        stop()
        this.#showDialog(error, onBack)
      })
    } else if (isOffline(error)) this.#dialog = openNoInternetDialog('medium')
    else this.#dialog = openFailureDialog({ message, closeIconSize: 18, onBack })
  }
}

function isCovered(page: Handle<unknown>) {
  const entries = pageStack.entries.peek()
  const inSight = entries.slice(entries.findLastIndex(({ kind }) => kind === 'page'))
  return !inSight.some(entry => entry === page)
}
