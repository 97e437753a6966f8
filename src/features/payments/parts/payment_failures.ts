import { type Handle, pageStack } from '../../../app/page_stack'
import { failureText, isOffline } from '../../../common/api/api_failure'
import { openFailureDialog } from '../../../common/ui/dialogs/failure_dialog'
import { openNoInternetDialog } from '../../../common/ui/dialogs/no_internet_dialog'
import { Loaded } from '../../../common/ui/loaded'

/** How many pages each control leaves, the one that asked first. */
interface Ways {
  /** The link of the failure dialog. */
  back: number
  cross: number
  /** Whether the button of the other dialog, which tells that there is no network, leaves the page. */
  leavesOffline: boolean
}

/**
 * Tells what failed on a page: by one dialog at a time, which goes with the page. While another page covers this one, it
 * waits until the owner is back.
 */
export class PaymentFailures {
  #dialog: Handle | undefined
  #message = ''

  constructor(
    private readonly page: Handle<unknown>,
    /** A page that the one below has sent the owner to, for something that he enters: every way leads back there. */
    private readonly isStepAside = false,
  ) {
    void page.result.then(() => this.#dialog?.close())
  }

  /** What the page can't do without. */
  needed<Value>(ask: () => Promise<Value>): Loaded<Value> {
    return new Loaded(this.page, () => this.until(ask()), { onFailure: this.ofPage, onOffline: this.ofPage })
  }

  /** When the answer comes after all, nothing is left of a failure. */
  async until<Value>(answer: Promise<Value>): Promise<Value> {
    const value = await answer
    this.#dialog?.close()
    return value
  }

  /** The page has nothing to show without it. */
  ofPage = this.#telling({ back: 2, cross: 1, leavesOffline: true })
  /** What the owner has entered stays, unless he wants to go back. */
  ofEntry = this.#telling({ back: 2, cross: 0, leavesOffline: false })
  /** The page goes on as if nothing had been asked. */
  ofQuestion = this.#telling({ back: 0, cross: 0, leavesOffline: false })
  /** The order of the page stands, and its payment can be tried again. */
  ofCode = this.#telling({ back: 1, cross: 0, leavesOffline: false })
  /** What a gateway wants to see, before its application begins. */
  ofDocuments = this.#telling({ back: 1, cross: 2, leavesOffline: true })

  #telling(ways: Ways) {
    return (error: unknown) => this.#tell(failureText(error), isOffline(error), ways)
  }

  #tell(message: string, isOffline: boolean, ways: Ways) {
    const { page } = this
    if (!page.isOpen || (this.#dialog?.isOpen && this.#message === message)) return
    this.#dialog?.close()
    this.#message = message
    if (isCovered(page)) {
      const stop = page.onUncovered(() => {
        stop()
        this.#tell(message, isOffline, ways)
      })
      return
    }
    this.#dialog = isOffline
      ? openNoInternetDialog('medium', () => this.#leave(ways.leavesOffline ? 1 : 0))
      : openFailureDialog({
          message,
          closeIconSize: 18,
          onBack: () => this.#leave(ways.back),
          onCross: () => this.#leave(ways.cross),
        })
  }

  /** As the back key does where the owner may have entered something: it asks first. */
  #leave(count: number) {
    if (!this.isStepAside) pageStack.leave(this.page, count)
    else if (count > 0) (this.page.onBack ?? this.page.close)()
  }
}

function isCovered(page: Handle<unknown>) {
  const entries = pageStack.entries.peek()
  return entries.findLast(({ kind }) => kind === 'page') !== page
}
