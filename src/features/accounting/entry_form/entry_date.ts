import { computed, signal } from '@preact/signals'
import { dateText, dateTimeOf, dateTimeText, readDateTime } from '../../../common/formats/dates'
import { pickBookDate } from '../parts/pick_book_date'

/** The day of an entry, at the time of day at which it was set. */
export class EntryDate {
  readonly #time
  /** 05/03/2023 */
  readonly shown = computed(() => dateText(this.#time.value).split('-').reverse().join('/'))

  constructor(stored?: string) {
    this.#time = signal(readDateTime(stored) ?? dateTimeOf(new Date()))
  }

  /** 2023-03-05 10:20:30 */
  get sent(): string {
    return dateTimeText(this.#time.peek())
  }

  choose = async () => {
    const shown = this.#time.peek()
    const day = await pickBookDate(shown)
    if (!day || dateText(day) === dateText(shown)) return
    this.#time.value = { ...dateTimeOf(new Date()), ...day }
  }
}
