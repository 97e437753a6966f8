import { closeSoon, openProgressDialog } from './dialogs/progress_dialog'
import { tellFailure } from './toasts/toasts'

interface Options {
  /** What the progress dialog says. */
  message?: string
  /** Goes without the progress dialog: the page stays in use, and only the next change is ignored. */
  isQuiet?: boolean
  /** For what only asks: the back key closes the dialog, and the answer that comes later is dropped. */
  canBeGivenUp?: boolean
  /** Takes the place of the toast. */
  onFailure?: (error: unknown) => void
}

/** The work's own answer; true where there is none. */
type Given<Answer> = Answer extends NonNullable<unknown> ? Answer : true

/**
 * What a page changes: one change at a time, behind the progress dialog. Until the answer is there a second tap and the
 * back key are ignored, so that the page always hears what has become of it.
 */
export class OneChange {
  #isUnderWay = false

  constructor(private readonly options: Options = {}) {}

  get isUnderWay() {
    return this.#isUnderWay
  }

  /**
   * Ignored while another change is under way. So whatever the tap changes on the screen at once belongs into the
   * work. Gives nothing when it was ignored, given up or has failed.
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
