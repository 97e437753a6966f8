import type { Handle } from '../../../../app/page_stack'
import { dateText, dateTimeOf } from '../../../../common/formats/date_util'
import { Loaded, silently } from '../../../../common/ui/loaded'
import type { Paged } from '../../../../common/ui/paged'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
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
  readonly #periods: Loaded<readonly TimeFilterData[]>
  /** What the calendars open on, and what tells whether a range is in order. The menu of periods leaves them alone. */
  readonly #dates: { start: Date; end: Date }

  constructor(
    page: Pick<Handle, 'isOpen'>,
    private readonly list: Pick<Paged<unknown, BookFilter>, 'filter' | 'choose'>,
    /** Hears of a chosen kind or period, not of dates, before the list loads. */
    private readonly onChosen: (root?: BookFilter['root']) => void = () => {},
    now = Date.now(),
  ) {
    // Without the back-end's periods the menu offers the one of its own.
    this.#periods = new Loaded(page, getTimeFilters, silently)
    this.#dates = { start: new Date(now), end: new Date(now + 1) }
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
    this.onChosen(root)
    return this.list.choose({ ...this.current, root })
  }

  choosePeriod = ({ title, start_date, end_date }: TimeFilterData) => {
    this.onChosen()
    return this.list.choose({
      ...this.current,
      start_date,
      end_date,
      startLabel: start_date ? shortDate(start_date) : noFilter.startLabel,
      endLabel: end_date ? shortDate(end_date) : noFilter.endLabel,
      period: title,
    })
  }

  /** A calendar that is closed without a choice loads the list too, or complains of the range again. */
  chooseDate = async (end: 'start' | 'end') => {
    const picked = await pickBookDate(this.#dates[end])
    const filter = { ...this.current }
    if (picked) {
      this.#dates[end] = picked
      const text = dateText(dateTimeOf(picked))
      filter[`${end}_date`] = text
      filter[`${end}Label`] = shortDate(text)
    }
    if (this.#dates.start < this.#dates.end) return this.list.choose(filter)
    this.list.filter.value = filter
    ToastUtils.instance.showPlain('সঠিক তারিখ দিন')
  }
}

/** 2025-07-01 gives 01/07/25. What is no date stays as it came. */
function shortDate(text: string): string {
  return text.replace(/^\d\d(\d\d)-(\d\d)-(\d\d).*$/, '$3/$2/$1')
}
