import { closeSoon, openProgressDialog } from './dialogs/progress_dialog'
import { tellFailure } from './toasts/toasts'

interface Options {
  /** The text of the progress dialog. */
  message?: string
  /**
   * Shows no progress dialog. The page stays usable; further changes are ignored until this one has finished.
   */
  isQuiet?: boolean
  /** The back key closes the progress dialog, and the result is ignored. For work that changes nothing. */
  canBeGivenUp?: boolean
  /** Called instead of showing a toast. */
  onFailure?: (error: unknown) => void
}

/** The result of the work, or true if it has none. */
type Given<Answer> = Answer extends NonNullable<unknown> ? Answer : true

/**
 * Runs the changes of a page one at a time, behind a progress dialog. Until a change has finished, further
 * taps and the back key are ignored, so that the page is still open for the result.
 */
export class OneChange {
  #isUnderWay = false

  constructor(private readonly options: Options = {}) {}

  get isUnderWay() {
    return this.#isUnderWay
  }

  /**
   * Runs `work`, or ignores it while another change is running. Anything that the tap changes on the screen
   * must therefore be part of `work`. Returns undefined if the work was ignored, was cancelled or has failed.
   */
  async make<Answer>(
    work: () => Promise<Answer>,
    onFailure: (error: unknown) => void = this.options.onFailure ?? tellFailure,
  ): Promise<Given<Answer> | undefined> {
    if (this.#isUnderWay) return undefined
    this.#isUnderWay = true
    const end = await this.#wait(async () => {
      try {
        const answer = await work()
        return () => (answer ?? true) as Given<Answer>
      } catch (error) {
        return () => {
          onFailure(error)
          return undefined
        }
      }
    })
    this.#isUnderWay = false
    return end?.()
  }

  async #wait<End>(work: () => Promise<End>): Promise<End | undefined> {
    const { message, isQuiet, canBeGivenUp } = this.options
    if (isQuiet) return work()
    const dialog = openProgressDialog(message, canBeGivenUp ? 'closes' : 'ignored')
    const end = await (canBeGivenUp ? Promise.race([work(), dialog.result]) : work())
    await closeSoon(dialog)
    return end ?? undefined
  }
}
