import { closeSoon, openProgressDialog } from './dialogs/progress_dialog'
import { showFailure } from './toasts/toasts'

interface Options {
  /** The text of the progress dialog. */
  message?: string
  /**
   * Shows no progress dialog. The page stays usable; further changes are ignored until this one has finished.
   */
  hidesProgress?: boolean
  /** The back key closes the progress dialog, and the result is ignored. For work that changes nothing. */
  isCancellable?: boolean
  /** Called instead of showing a toast. */
  onFailure?: (error: unknown) => void
}

/** The result of the work, or true if it has none. */
type ResultOf<Answer> = Answer extends NonNullable<unknown> ? Answer : true

/**
 * Runs the changes of a page one at a time, behind a progress dialog. Until a change has finished, further
 * taps and the back key are ignored, so that the page is still open for the result.
 */
export class OneChange {
  #isRunning = false

  constructor(private readonly options: Options = {}) {}

  get isRunning() {
    return this.#isRunning
  }

  /**
   * Runs `work`, or ignores it while another change is running. Anything that the tap changes on the screen
   * must therefore be part of `work`. Returns undefined if the work was ignored, was cancelled or has failed.
   */
  async run<Answer>(
    work: () => Promise<Answer>,
    onFailure: (error: unknown) => void = this.options.onFailure ?? showFailure,
  ): Promise<ResultOf<Answer> | undefined> {
    if (this.#isRunning) return undefined
    this.#isRunning = true
    const end = await this.#wait(async () => {
      try {
        const answer = await work()
        return () => (answer ?? true) as ResultOf<Answer>
      } catch (error) {
        return () => {
          onFailure(error)
          return undefined
        }
      }
    })
    this.#isRunning = false
    return end?.()
  }

  async #wait<End>(work: () => Promise<End>): Promise<End | undefined> {
    const { message, hidesProgress, isCancellable } = this.options
    if (hidesProgress) return work()
    const dialog = openProgressDialog(message, isCancellable ? 'closes' : 'ignored')
    const end = await (isCancellable ? Promise.race([work(), dialog.result]) : work())
    await closeSoon(dialog)
    return end ?? undefined
  }
}
