import { BasicProgressDialog } from './dialogs/basic_progress_dialog'
import { tellFailure } from './toasts/toast_utils'

interface Otherwise {
  /** What the progress dialog says. */
  message?: string
  /** What the back key does until the answer is there: it closes the progress dialog, or nothing. */
  back?: 'closes' | 'ignored'
  /** Goes without the progress dialog: the page stays in use, and only the next change is ignored. */
  isQuiet?: boolean
  /** Takes the place of the toast. */
  onFailure?: (error: unknown) => void
}

/** The work's own answer; true where there is none. */
type Given<Answer> = Answer extends NonNullable<unknown> ? Answer : true

/** What a page changes: one change at a time, behind the progress dialog. */
export class OneChange {
  readonly #onFailure
  readonly #progress: BasicProgressDialog | undefined
  #isUnderWay = false

  constructor({ message, back = 'closes', isQuiet, onFailure = tellFailure }: Otherwise = {}) {
    this.#onFailure = onFailure
    if (!isQuiet) this.#progress = new BasicProgressDialog(() => back === 'ignored', message)
  }

  get isUnderWay() {
    return this.#isUnderWay
  }

  /**
   * Ignored while another change is under way. So whatever the tap changes on the screen at once belongs into the
   * work. Gives nothing when it was ignored or has failed.
   */
  async make<Answer>(
    work: () => Promise<Answer>,
    onFailure: (error: unknown) => void = this.#onFailure,
  ): Promise<Given<Answer> | undefined> {
    if (this.#isUnderWay) return undefined
    this.#isUnderWay = true
    const change = () =>
      work().then(
        answer => () => (answer ?? true) as Given<Answer>,
        error => () => {
          onFailure(error)
          return undefined
        },
      )
    const end = await (this.#progress?.during(change) ?? change())
    this.#isUnderWay = false
    return end()
  }
}
