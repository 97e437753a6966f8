import { throwNoData } from '../../../common/api/api_failure'
import { notAheadOfBackEnd } from '../../../common/api/phone_clock'
import { dateTimeOf, dateTimeText } from '../../../common/formats/dates'
import { Owner } from '../../../common/host/owner'
import { type CachedRecords, LocalDatabase, type Records } from '../../../local_database/local_database'
import { mergeChanges } from './merge_changes'

interface Source<Name extends keyof Records> {
  box: Name
  /** The preference that contains the time of the last request whose reply was stored. */
  time: `stock_${string}`
  /** Requests all records, or only the changes since `updatedAfter`. A reply without records is a failure. */
  request(updatedAfter?: string): Promise<Answer<Records[Name]>>
  /** True if the back-end can't report changes. `load` then returns the stored list without a request. */
  hasNoChanges?: boolean
}

interface Answer<Item> {
  records?: readonly Item[]
  deleted?: readonly { id?: number }[]
  /** Stored together with the records. */
  preferences?: Readonly<Record<`stock_${string}`, string>>
}

/**
 * A list of the shop's records that is stored on the phone and updated by requesting the changes. Records,
 * totals and time are stored together or not at all. A reply is stored even if the page that requested it has
 * closed, so that the owner doesn't wait for it again. An empty stored list counts as missing.
 */
export class CachedList<Name extends Exclude<keyof Records, 'posOrderJourneyBox'>> {
  readonly #source
  #lastQuestion = 0
  #lastStored = 0
  /** The last of the stored replies that contained the complete list. */
  #lastComplete = 0

  constructor(source: Source<Name>) {
    this.#source = source
  }

  /** Returns the stored list without any request. */
  async read(): Promise<CachedRecords<Records[Name]> | undefined> {
    return this.#usable(LocalDatabase.readBox(this.#source.box))
  }

  /**
   * Returns the list with all changes. Until these arrive, `show` gets the stored list, and before that the
   * first records of a long list. Can be passed to `Loaded`.
   */
  load = async (
    show: (cached: CachedRecords<Records[Name]>) => void,
  ): Promise<CachedRecords<Records[Name]>> => {
    const owner = Owner.current
    const beginning = this.#usable(LocalDatabase.readFirstRecords(this.#source.box))
    const all = this.read()
    const first = await beginning
    if (first) show(first)
    const cached = await all
    owner.assertSignedIn()
    if (cached && this.#source.hasNoChanges) return cached
    if (cached) show(cached)
    const { list, stored } = await this.#request(cached)
    stored.catch(error => console.error(error))
    return list
  }

  /**
   * Requests the complete list, even if one is stored. Resolves when the new list has been stored. If a page
   * has stored newer changes in the meantime, the reply lacks them, so they are requested before it is stored.
   */
  async fetch(): Promise<void> {
    const question = this.#lastQuestion + 1
    const { list, stored } = await this.#request()
    await stored
    if (this.#lastComplete < question) await (await this.#request(list)).stored
  }

  async #usable(reading: Promise<CachedRecords<Records[Name]> | undefined>) {
    const cached = await reading.catch(() => undefined)
    return cached?.preferences[this.#source.time] && cached.records.length > 0 ? cached : undefined
  }

  /**
   * Requests the changes to `cached`, or the complete list without it. Doesn't store a reply that arrives
   * after the reply to a newer request, since it would bring old records back.
   */
  async #request(cached?: CachedRecords<Records[Name]>) {
    const { box, time, request } = this.#source
    this.#lastQuestion += 1
    const question = this.#lastQuestion
    const lastStored = this.#lastStored
    // The time before the request, so that the next request includes changes made during this one.
    const now = new Date()
    const since = cached?.preferences[time]
    // If the stored time is in the future, the back-end would report no changes: request everything.
    const known = since && since <= timeText(now) ? cached : undefined
    const owner = Owner.current
    const { records, deleted, preferences } = await request(known && since)
    // Another request may have stored a complete list in the meantime.
    const base = known && this.#lastStored !== lastStored ? await this.read() : known
    // Reading a long reply takes time. Another owner may have signed in since.
    owner.assertSignedIn()
    if (!records) throwNoData()
    const stock = { ...preferences, [time]: timeText(notAheadOfBackEnd(now)) }
    const list: CachedRecords<Records[Name]> = {
      records: mergeChanges(base?.records ?? [], records, deleted),
      preferences: stock,
    }
    if (question < this.#lastStored) return { list, stored: Promise.resolve() }
    this.#lastStored = question
    if (!base) this.#lastComplete = question
    return { list, stored: LocalDatabase.replaceBox(box, list.records, stock) }
  }
}

function timeText(moment: Date): string {
  return dateTimeText(dateTimeOf(moment))
}
