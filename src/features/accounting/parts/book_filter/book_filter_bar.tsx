import { useEffect } from 'preact/hooks'
import { AssetImage } from '../../../../assets/asset_image'
import { openIconMenu } from '../../../../common/ui/buttons/icon_menu'
import { Labels } from '../../../../common/ui/labels'
import './book_filter_bar.css'
import type { BookFilters } from './book_filters'

const roots = [
  ['', 'সকল খাত'],
  ['income', 'আয়ের খাত'],
  ['expense', 'ব্যয়ের খাত'],
] as const

/** Shows the filters: the first and last day, the named periods, and income, expenses or both. */
export function BookFilterBar({ filters }: { filters: BookFilters }) {
  useEffect(() => void filters.load(), [filters])
  if (!filters.isOffered.value) return null
  const { root, startLabel, endLabel, period } = filters.current
  const choosePeriod = async ({ currentTarget }: MouseEvent) => {
    const { periods } = filters
    const chosen = await openIconMenu(
      currentTarget as Element,
      periods,
      Labels.period,
      periods.find(({ title }) => title === period),
    )
    if (chosen) await filters.choosePeriod(chosen)
  }
  return (
    <div class="book-filter-bar">
      <div class="book-filter-bar-period">
        <button type="button" onClick={() => filters.chooseDate('start')}>
          <Calendar />
          {startLabel}
        </button>
        <button type="button" onClick={() => filters.chooseDate('end')}>
          <Calendar />
          {endLabel}
        </button>
        <button type="button" aria-haspopup="dialog" onClick={choosePeriod}>
          {period}
          <AssetImage path="assets/icons/arrow_drop_down.svg" />
        </button>
      </div>
      <div class="book-filter-bar-roots">
        {roots.map(([key, label]) => (
          <button key={key} type="button" aria-pressed={key === root} onClick={() => filters.chooseRoot(key)}>
            {label}
          </button>
        ))}
      </div>
    </div>
  )
}

const Calendar = () => <AssetImage path="assets/icons/event.svg" color="var(--grey-82)" width={18} />
