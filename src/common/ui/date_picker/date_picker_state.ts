import { computed, type Signal, signal } from '@preact/signals'
import type { Day } from '../../formats/dates'

/** The first and last day that can be chosen, and the day that is selected at first. */
export interface DateRange {
  first: Day
  last: Day
  initial: Day
}

export type PickerLocale = 'en' | 'bn'

/**
 * The visible month of a calendar, and the selected day. Days are stored as midnights in the phone's time
 * zone, because `toLocaleDateString` uses that zone.
 */
export class DatePickerState {
  readonly chosen: Signal<Date>
  /** The first day of the visible month. */
  readonly month: Signal<Date>
  /** The days of the visible month. Weeks begin on Sunday; the days before the first one are undefined. */
  readonly days = computed(() => daysOf(this.month.value))
  readonly years: readonly number[]
  readonly #first: Date
  readonly #last: Date

  constructor({ first, last, initial }: DateRange) {
    this.#first = midnightOf(first)
    this.#last = midnightOf(last)
    this.years = Array.from({ length: last.year - first.year + 1 }, (_, index) => first.year + index)
    this.chosen = signal(this.#clamp(midnightOf(initial)))
    this.month = signal(monthOf(this.chosen.value))
  }

  get answer(): Day {
    const day = this.chosen.peek()
    return { year: day.getFullYear(), month: day.getMonth() + 1, day: day.getDate() }
  }

  canChoose = (day: Date) => day >= this.#first && day <= this.#last

  canTurn = (months: number) => {
    const target = this.#monthAfter(months)
    return target >= monthOf(this.#first) && target <= this.#last
  }

  turn = (months: number) => {
    if (this.canTurn(months)) this.month.value = this.#monthAfter(months)
  }

  showYear = (year: number) => {
    this.month.value = monthOf(this.#clamp(new Date(year, this.month.value.getMonth())))
  }

  #monthAfter(months: number) {
    const month = this.month.value
    return new Date(month.getFullYear(), month.getMonth() + months)
  }

  #clamp(day: Date) {
    if (day < this.#first) return this.#first
    return day > this.#last ? this.#last : day
  }
}

function daysOf(month: Date): (Date | undefined)[] {
  const [year, index] = [month.getFullYear(), month.getMonth()]
  const count = new Date(year, index + 1, 0).getDate()
  const days = Array.from({ length: count }, (_, day) => new Date(year, index, day + 1))
  return [...Array<undefined>(month.getDay()).fill(undefined), ...days]
}

const midnightOf = ({ year, month, day }: Day) => new Date(year, month - 1, day)
const monthOf = (date: Date) => new Date(date.getFullYear(), date.getMonth())
