import { type Handle, pageStack } from '../../../app/page_stack'
import { failureText, isOffline } from '../../../common/api/api_failure'
import { openFailureDialog } from '../../../common/ui/dialogs/failure_dialog'
import { openNoInternetDialog } from '../../../common/ui/dialogs/no_internet_dialog'
import { Loaded } from '../../../common/ui/loaded'

/**
 * Tells what failed on a page: by one dialog at a time, which goes with the page. While another page covers this one, it
 * waits until the owner is back.
 */
export class PaymentFailures {
  #dialog: Handle | undefined
  #message = ''

  constructor(private readonly page: Handle<unknown>) {
    void page.result.then(() => this.#dialog?.close())
  }

  /** What the page can't do without. Without a network it says so itself, and waits for one. */
  needed<Value>(ask: () => Promise<Value>): Loaded<Value> {
    return new Loaded(this.page, () => this.until(ask()), { onFailure: this.ofPage })
  }

  /** When the answer comes after all, nothing is left of a failure. */
  async until<Value>(answer: Promise<Value>): Promise<Value> {
    const value = await answer
    this.#dialog?.close()
    return value
  }

  /** The way "back" of the dialog does what the back key does; its cross leaves all as it is, for another try. */
  ofPage = (error: unknown) => this.#tell(error, () => (this.page.onBack ?? this.page.close)())
  /** For what was asked on the way to something else: both lead back to the page. */
  ofQuestion = (error: unknown) => this.#tell(error)

  #tell(error: unknown, onBack?: () => void) {
    const message = failureText(error)
    if (!this.page.isOpen || (this.#dialog?.isOpen && this.#message === message)) return
    this.#dialog?.close()
    this.#message = message
    if (isCovered(this.page)) {
      const stop = this.page.onUncovered(() => {
        stop()
        this.#tell(error, onBack)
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
