import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { type Day, dateText, dateTimeOf } from '../../../../common/formats/dates'
import { Loaded, silently } from '../../../../common/ui/loaded'
import type { Paged } from '../../../../common/ui/paged'
import { toasts } from '../../../../common/ui/toasts/toasts'
import { getTimeFilters, type TimeFilterData } from '../../data/time_filter'
import { pickBookDate } from '../pick_book_date'

/** Which part of the book a list shows. */
export interface BookFilter {
  root: '' | 'income' | 'expense'
  /** As they are sent; empty texts set no bound. */
  start_date: string
  end_date: string
  startLabel: string
  endLabel: string
  /** Title of the period that was chosen last. */
  period: string
}

const all: TimeFilterData = { title: 'সব', start_date: '', end_date: '' }

export const noFilter: BookFilter = {
  root: '',
  start_date: '',
  end_date: '',
  startLabel: 'শুরু',
  endLabel: 'শেষ',
  period: all.title,
}

/** What a list of the book is filtered by. Every choice loads it again, also one that is chosen already. */
export class BookFilters {
  /** From the list's first answer on, or its first failure: then another filter may help. */
  readonly isOffered = signal(false)
  readonly #periods: Loaded<readonly TimeFilterData[]>

  constructor(
    page: Pick<Handle, 'isOpen'>,
    private readonly list: Pick<Paged<unknown, BookFilter>, 'filter' | 'choose' | 'progress'>,
    /** Hears of a chosen kind before the list loads. */
    private readonly onRoot: (root: BookFilter['root']) => void = () => {},
  ) {
    // Without the back-end's periods the menu offers the one of its own.
    this.#periods = new Loaded(page, getTimeFilters, silently)
    list.progress.subscribe(progress => {
      if (progress !== 'waiting') this.isOffered.value = true
    })
  }

  get current(): BookFilter {
    return this.list.filter.value
  }

  get periods(): readonly TimeFilterData[] {
    return [all, ...(this.#periods.value.value ?? [])]
  }

  /** Asks for the periods that the back-end offers. */
  load = () => this.#periods.load()

  chooseRoot = (root: BookFilter['root']) => {
    this.onRoot(root)
    return this.#choose({ ...this.current, root })
  }

  choosePeriod = ({ title, start_date, end_date }: TimeFilterData) =>
    this.#choose({
      ...this.current,
      start_date,
      end_date,
      startLabel: start_date ? shortDate(start_date) : noFilter.startLabel,
      endLabel: end_date ? shortDate(end_date) : noFilter.endLabel,
      period: title,
    })

  /** The first and the last day may be the same. A range that runs backwards is refused, and the old one stays. */
  chooseDate = async (end: 'start' | 'end') => {
    const picked = await pickBookDate(dayOf(this.current[`${end}_date`]) ?? dateTimeOf(new Date()))
    if (!picked) return
    const date = dateText(picked)
    const filter = { ...this.current, [`${end}_date`]: date, [`${end}Label`]: shortDate(date) }
    const [first, last] = [dayOf(filter.start_date), dayOf(filter.end_date)]
    if (first && last && dateText(first) > dateText(last)) return toasts.showPlain('সঠিক তারিখ দিন')
    await this.#choose(filter)
  }

  /** Asks once more for the periods if they are still missing. */
  #choose(filter: BookFilter) {
    if (!this.#periods.value.peek()) void this.load()
    return this.list.choose(filter)
  }
}

/** 2025-07-01 gives 01/07/25. What is no date stays as it came. */
function shortDate(text: string): string {
  return text.replace(/^\d\d(\d\d)-(\d\d)-(\d\d).*$/, '$3/$2/$1')
}

/** Nothing for an open side, or for what is no date. Months and days may come without their zeros. */
function dayOf(text: string): Day | undefined {
  const [, year, month, day] = /^(\d{4})-(\d\d?)-(\d\d?)/.exec(text)?.map(Number) ?? []
  return year && month && day ? { year, month, day } : undefined
}
