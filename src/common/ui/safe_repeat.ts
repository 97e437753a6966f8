import { findIfReadable } from '../api/find_if_readable'
import { recordIfLost, type SentRequest } from '../api/late_request'
import { isRefusedByCode } from '../api/require_accepted'
import { findUntilArrived } from './wait_for_late_request'

/**
 * Makes a change only once, even if its reply gets lost or is a 500 and the owner taps again. The back-end
 * can't recognise a repeated request. The next attempt therefore looks for the record that the last one may
 * have created, and corrects it instead of adding another. Without a lost reply, there is no extra request.
 *
 *     readonly #adding = new SafeRepeat(
 *       (entry: Entry, id?: string) => (id ? repository.edit(id, entry) : repository.add(entry)),
 *       entry => repository.findId(entry),
 *     )
 *     // at each tap, with the current values of the form:
 *     await this.#adding.make(entryOf(this.form))
 *
 * Keep one instance while the page that offers the change is open. It forgets a successful change, so the
 * next one may be equal.
 *
 * `send` sends the change. It gets the record that was found, and sends nothing if that needs no correction.
 *
 * `find` gets the change that was sent without a reply; the form may show other values by now. It returns the
 * record or its id. The record must be new and match everything that was sent (compare texts with
 * `isSameText`): if another record is mistaken for it, the change is lost, which is worse than a duplicate.
 *
 * Some changes, such as a switch, can't be recognised afterwards. Don't use this class for them: mark the
 * cached copy as outdated before the request, and keep the mark after a failure that `mayHaveSucceeded`.
 */
export class SafeRepeat<Sent, Found, Answer> {
  /** The last attempt without a reply, until its record is found or a later attempt succeeds. */
  #lost: (SentRequest & { sent: Sent }) | undefined
  #found: Found | undefined
  #isUncertain = false

  constructor(
    /** `isAsFound` is true if `found` was just read. Later, a correction may have changed it. */
    private readonly send: (change: Sent, found: Found | undefined, isAsFound: boolean) => Promise<Answer>,
    private readonly find: (sent: Sent) => Promise<Found | undefined>,
  ) {}

  /** True if a failed attempt may have changed something. Other pages must then reload their data. */
  get isUncertain(): boolean {
    return this.#isUncertain
  }

  /**
   * Throws without sending anything if it can't find out whether the last attempt has arrived. After a request
   * that hung, this can take a minute.
   */
  async make(change: Sent): Promise<Answer> {
    const lost = this.#lost
    if (lost) this.#found = await findUntilArrived(lost, () => findIfReadable(() => this.find(lost.sent)))
    if (this.#found !== undefined) this.#lost = undefined
    const send = () => this.send(change, this.#found, lost !== undefined)
    const answer = await recordIfLost(send, request => {
      this.#isUncertain = true
      if (this.#found === undefined) this.#lost = { ...request, sent: change }
    })
    if (!isRefusedByCode(answer)) {
      this.#lost = undefined
      this.#found = undefined
      this.#isUncertain = false
    }
    return answer
  }
}
