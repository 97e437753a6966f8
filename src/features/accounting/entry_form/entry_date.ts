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
    const { year, month, day: date } = this.#time.peek()
    const shown = new Date(year, month - 1, date)
    const day = await pickBookDate(shown)
    if (!day || day.getTime() === shown.getTime()) return
    const { hour, minute, second } = dateTimeOf(new Date())
    this.#time.value = { ...dateTimeOf(day), hour, minute, second }
  }
}
