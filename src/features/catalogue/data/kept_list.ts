import { noData } from '../../../common/api/api_failure'
import { withoutHaste } from '../../../common/api/phone_clock'
import { dateTimeOf, dateTimeText } from '../../../common/formats/dates'
import { Owner } from '../../../common/host/owner'
import { type Kept, LocalDatabase, type Records } from '../../../local_database/local_database'
import { mergeChanges } from './merge_changes'

interface Source<Name extends keyof Records> {
  box: Name
  /** The preference that holds when the back-end was asked for what is kept. */
  time: `stock_${string}`
  /** All records, or with a time what has changed since. A reply without records counts as a failure. */
  ask(updatedAfter?: string): Promise<Answer<Records[Name]>>
  /** The back-end can't say what has changed: what is kept stays. */
  hasNoChanges?: boolean
}

interface Answer<Item> {
  records?: readonly Item[]
  deleted?: readonly { id?: number }[]
  /** Stored with the records. */
  preferences?: Readonly<Record<`stock_${string}`, string>>
}

/**
 * A list of the shop's that is kept on the phone and brought up to date by asking for what has changed since. Records,
 * totals and time are stored together or not at all, also when the page that asked has closed meanwhile: nobody should
 * wait for them twice. An empty list counts as none.
 */
export class KeptList<Name extends Exclude<keyof Records, 'posOrderJourneyBox'>> {
  readonly #source
  #lastQuestion = 0
  #lastStored = 0

  constructor(source: Source<Name>) {
    this.#source = source
  }

  /** What is kept, by itself. */
  async read(): Promise<Kept<Records[Name]> | undefined> {
    return this.#usable(LocalDatabase.readBox(this.#source.box))
  }

  /**
   * What a page shows, through `Loaded`: first the kept list, and of a long one its beginning before that. The answer
   * is the list with all changes.
   */
  load = async (show: (kept: Kept<Records[Name]>) => void): Promise<Kept<Records[Name]>> => {
    const owner = Owner.current
    const beginning = this.#usable(LocalDatabase.readBeginning(this.#source.box))
    const all = this.read()
    const first = await beginning
    if (first) show(first)
    const kept = await all
    owner.insist()
    if (kept && this.#source.hasNoChanges) return kept
    if (kept) show(kept)
    const { list, stored } = await this.#ask(kept)
    stored.catch(error => console.error(error))
    return list
  }

  /** Fetches all anew, whatever is kept. Ends when it is stored. */
  async fetch(): Promise<void> {
    await (await this.#ask()).stored
  }

  async #usable(reading: Promise<Kept<Records[Name]> | undefined>) {
    const kept = await reading.catch(() => undefined)
    return kept?.preferences[this.#source.time] && kept.records.length > 0 ? kept : undefined
  }

  /** An answer that a newer one has overtaken isn't stored: it would set the list back. */
  async #ask(kept?: Kept<Records[Name]>) {
    const { box, time, ask } = this.#source
    this.#lastQuestion += 1
    const question = this.#lastQuestion
    const lastStored = this.#lastStored
    // Read before asking: what changes meanwhile is still to come.
    const now = new Date()
    const since = kept?.preferences[time]
    // Since a time that is still to come, nothing would have changed.
    const known = since && since <= timeText(now) ? kept : undefined
    const owner = Owner.current
    const { records, deleted, preferences } = await ask(known && since)
    // All may have been fetched anew meanwhile.
    const base = known && this.#lastStored !== lastStored ? await this.read() : known
    // A long answer takes its time to be read.
    owner.insist()
    if (!records) noData()
    const stock = { ...preferences, [time]: timeText(withoutHaste(now)) }
    const list: Kept<Records[Name]> = {
      records: mergeChanges(base?.records ?? [], records, deleted),
      preferences: stock,
    }
    if (question < this.#lastStored) return { list, stored: Promise.resolve() }
    this.#lastStored = question
    return { list, stored: LocalDatabase.replaceBox(box, list.records, stock) }
  }
}

function timeText(moment: Date): string {
  return dateTimeText(dateTimeOf(moment))
}
