import { Owner } from '../host/owner'
import { isRefusedByCode } from './accepted_write'
import { isOffline, mayBeMade } from './api_failure'

/**
 * Keeps a change from being made twice when its answer gets lost, or is a 500, and the owner taps again. The back-end can't tell a
 * repeat, so the next try first looks there for what the last one has left, and goes on from that. As long as answers
 * come, nothing more is asked.
 *
 *     readonly #adding = new SafeRepeat(
 *       (entry: Entry, id?: string) => (id ? repository.edit(id, entry) : repository.add(entry)),
 *       entry => repository.findId(entry),
 *     )
 *     // at each tap, with a record of what is in the form now:
 *     await this.#adding.make(entryOf(this.form))
 *
 * Keep one for as long as the page that offers the change; a success is forgotten, so that the next change may be the
 * same. The first function sends, and takes over what was found; where that is the whole change already, it has nothing
 * to send. The second one gets what was sent without an answer, which the form may no longer show, and gives what marks
 * it at the back-end. It must match in all that was sent, texts by `isSameText`, and be new: a change that is taken for
 * made although it isn't is lost, which is worse than one made twice. Where nothing tells a repeat, as with a switch,
 * don't look for it: count the kept copy as outdated from before the request until an answer has come, that is, also
 * after a failure that `mayBeMade`.
 */
export class SafeRepeat<Sent, Left, Answer> {
  /** The last try, when it got no answer and nobody has looked for it yet. */
  #lost: { sent: Sent } | undefined
  #left: Left | undefined
  #isUncertain = false

  constructor(
    /** What was left is as it was found until a correction has been sent: from then on nobody knows how it stands. */
    private readonly send: (change: Sent, left: Left | undefined, isAsFound: boolean) => Promise<Answer>,
    private readonly find: (sent: Sent) => Promise<Left | undefined>,
  ) {}

  /** Whether a failed try may have changed something all the same: then the pages below load anew when this one is left. */
  get isUncertain(): boolean {
    return this.#isUncertain
  }

  /** Fails without sending anything when it can't be told whether the last try has arrived. */
  async make(change: Sent): Promise<Answer> {
    const lost = this.#lost
    if (lost) this.#left = await findIfReadable(() => this.find(lost.sent))
    this.#lost = undefined
    try {
      const answer = await this.send(change, this.#left, lost !== undefined)
      if (!isRefusedByCode(answer)) {
        this.#left = undefined
        this.#isUncertain = false
      }
      return answer
    } catch (error) {
      if (mayBeMade(error)) {
        this.#isUncertain = true
        if (this.#left === undefined) this.#lost = { sent: change }
      }
      throw error
    }
  }
}

/** An answer that can't be used finds nothing: one broken list must not keep the owner from all changes. */
export async function findIfReadable<Left>(find: () => Promise<Left | undefined>): Promise<Left | undefined> {
  const owner = Owner.current
  try {
    return await find()
  } catch (error) {
    owner.insist()
    if (isOffline(error) || mayBeMade(error)) throw error
    console.error(error)
    return undefined
  }
}
