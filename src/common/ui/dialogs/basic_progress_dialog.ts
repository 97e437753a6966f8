import type { Handle } from '../../../app/page_stack'
import { closingDelay, openProgressDialog } from './progress_dialog'

/**
 * Blocks the screen while requests run. One object serves a page for all its requests: each start is
 * paired with one stop, and the dialog goes with the last.
 */
export class BasicProgressDialog {
  #running = 0
  #dialog: Handle | undefined

  /** `isBackIgnored` tells for each press of the back key whether the dialog stays. */
  constructor(
    private readonly isBackIgnored = () => false,
    private readonly message?: string,
  ) {}

  async during<Answer>(work: () => Promise<Answer>): Promise<Answer> {
    void this.onStartShowing()
    try {
      return await work()
    } finally {
      await this.onStopLoading()
    }
  }

  async onStartShowing(): Promise<void> {
    this.#running += 1
    if (this.#dialog?.isOpen) return
    const dialog = openProgressDialog(this.message)
    dialog.onBack = () => {
      if (!this.isBackIgnored()) dialog.close()
    }
    this.#dialog = dialog
  }

  async onStopLoading(): Promise<void> {
    if (this.#running === 0) return
    this.#running -= 1
    await new Promise(resolve => setTimeout(resolve, closingDelay))
    if (this.#running === 0) this.#dialog?.close()
  }
}
