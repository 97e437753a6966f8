import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { type Day, dateText, dateTimeOf } from '../../../../common/formats/dates'
import { ignoreFailures, Loaded } from '../../../../common/ui/loaded'
import type { Paged } from '../../../../common/ui/paged'
import { toasts } from '../../../../common/ui/toasts/toasts'
import { getTimeFilters, type TimeFilterData } from '../../data/time_filter'
import { pickBookDate } from '../pick_book_date'

/** The filter of a list of the books. */
export interface BookFilter {
  root: '' | 'income' | 'expense'
  /** The dates are kept as they are sent. An empty date leaves that side of the period open. */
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

/** Filters a list of the books. Every choice reloads the list, even a choice that changes nothing. */
export class BookFilters {
  /**
   * True once the list has loaded or failed for the first time. Before that, the filters are hidden. After a
   * failure they are shown because another filter may work.
   */
  readonly isOffered = signal(false)
  readonly #periods: Loaded<readonly TimeFilterData[]>

  constructor(
    page: Pick<Handle, 'isOpen'>,
    private readonly list: Pick<Paged<unknown, BookFilter>, 'filter' | 'selectFilter' | 'progress'>,
    /** Called with the chosen root before the list reloads. */
    private readonly onRoot: (root: BookFilter['root']) => void = () => {},
  ) {
    // If the back-end's periods can't be loaded, the menu offers only `all`.
    this.#periods = new Loaded(page, getTimeFilters, ignoreFailures)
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

  /** Loads the periods that the back-end offers. */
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

  /**
   * Asks for the first or the last day of the period. Refuses a first day after the last one and
   * keeps the old period.
   */
  chooseDate = async (end: 'start' | 'end') => {
    const picked = await pickBookDate(dayOf(this.current[`${end}_date`]) ?? dateTimeOf(new Date()))
    if (!picked) return
    const date = dateText(picked)
    const filter = { ...this.current, [`${end}_date`]: date, [`${end}Label`]: shortDate(date) }
    const [first, last] = [dayOf(filter.start_date), dayOf(filter.end_date)]
    if (first && last && dateText(first) > dateText(last)) return toasts.showPlain('সঠিক তারিখ দিন')
    await this.#choose(filter)
  }

  /** Applies a filter. Also loads the periods again if they are missing. */
  #choose(filter: BookFilter) {
    if (!this.#periods.value.peek()) void this.load()
    return this.list.selectFilter(filter)
  }
}

/** Turns 2025-07-01 into 01/07/25. Returns a text that is not a date unchanged. */
function shortDate(text: string): string {
  return text.replace(/^\d\d(\d\d)-(\d\d)-(\d\d).*$/, '$3/$2/$1')
}

/** Reads a date, with or without leading zeros. Undefined if the text is empty or not a date. */
function dayOf(text: string): Day | undefined {
  const [, year, month, day] = /^(\d{4})-(\d\d?)-(\d\d?)/.exec(text)?.map(Number) ?? []
  return year && month && day ? { year, month, day } : undefined
}
