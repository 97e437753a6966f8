import { computed, signal } from '@preact/signals'
import { dateText, dateTimeOf, dateTimeText, readDateTime } from '../../../common/formats/dates'
import { pickBookDate } from '../parts/pick_book_date'

/**
 * The date of an entry. A newly chosen day gets the current time of day. If the original day is chosen again,
 * it gets its original time.
 */
export class EntryDate {
  readonly #first
  readonly #time
  /** In the format 05/03/2023. */
  readonly shown = computed(() => dateText(this.#time.value).split('-').reverse().join('/'))

  constructor(stored?: string) {
    this.#first = readDateTime(stored) ?? dateTimeOf(new Date())
    this.#time = signal(this.#first)
  }

  /** In the format 2023-03-05 10:20:30. */
  get sent(): string {
    return dateTimeText(this.#time.peek())
  }

  choose = async () => {
    const shown = this.#time.peek()
    const day = await pickBookDate(shown)
    if (!day || dateText(day) === dateText(shown)) return
    const isFirst = dateText(day) === dateText(this.#first)
    this.#time.value = isFirst ? this.#first : { ...dateTimeOf(new Date()), ...day }
  }
}
