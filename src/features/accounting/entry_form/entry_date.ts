import { computed, signal } from '@preact/signals'
import { dateTimeOf, dateTimeText } from '../../../common/formats/date_util'
import { getDateInEditFormat, getDateInEditFormatForAPI } from '../parts/bengali_texts'
import { pickBookDate } from '../parts/pick_book_date'

/** The day of an entry, at the time of day at which it was set. */
export class EntryDate {
  readonly #sent
  /** 05/03/2023 */
  readonly shown
  /** The calendar opens on it: at first on today, also for a stored entry of another day. */
  #selected = new Date()

  constructor(stored?: string) {
    this.#sent = signal(readStored(stored) ?? dateTimeText(dateTimeOf(this.#selected)))
    this.shown = computed(() => getDateInEditFormat(this.#sent.value.replace(' ', 'T')))
  }

  /** 2023-03-05 10:20:30 */
  get sent(): string {
    return this.#sent.peek()
  }

  choose = async () => {
    const day = await pickBookDate(this.#selected)
    if (!day || day.getTime() === this.#selected.getTime()) return
    this.#selected = day
    const { hour, minute, second } = dateTimeOf(new Date())
    this.#sent.value = dateTimeText({ ...dateTimeOf(day), hour, minute, second })
  }
}

function readStored(time = ''): string | undefined {
  try {
    return getDateInEditFormatForAPI(time)
  } catch {
    return undefined
  }
}
