import { computed, signal } from '@preact/signals'
import { dateText, dateTimeOf, dateTimeText, readDateTime } from '../../../common/formats/dates'
import { pickBookDate } from '../parts/pick_book_date'

/** The day of an entry, at the time of day at which it was set. */
export class EntryDate {
  readonly #time
  /** 05/03/2023 */
  readonly shown = computed(() => dateText(this.#time.value).split('-').reverse().join('/'))
  /** The calendar opens on it: at first on today, also for a stored entry of another day. */
  #selected = new Date()

  constructor(stored?: string) {
    this.#time = signal(readDateTime(stored) ?? dateTimeOf(this.#selected))
  }

  /** 2023-03-05 10:20:30 */
  get sent(): string {
    return dateTimeText(this.#time.peek())
  }

  choose = async () => {
    const day = await pickBookDate(this.#selected)
    if (!day || day.getTime() === this.#selected.getTime()) return
    this.#selected = day
    const { hour, minute, second } = dateTimeOf(new Date())
    this.#time.value = { ...dateTimeOf(day), hour, minute, second }
  }
}
