import { useState } from 'preact/hooks'
import { AssetImage } from '../../../assets/asset_image'
import type { Day } from '../../formats/dates'
import { Labels } from '../labels'
import './date_picker.css'
import { DatePickerState, type DateRange, type PickerLocale } from './date_picker_state'

interface DatePickerProps {
  range: DateRange
  locale: PickerLocale
  onClose: (chosen?: Day) => void
}

const answers = {
  en: { cancel: 'Cancel', choose: 'OK' },
  bn: { cancel: 'বাতিল করুন', choose: 'ঠিক আছে' },
}

export function DatePicker({ range, locale, onClose }: DatePickerProps) {
  const [state] = useState(() => new DatePickerState(range))
  const chosen = state.chosen.value
  const written = (day: Date, parts: Intl.DateTimeFormatOptions) => day.toLocaleDateString(locale, parts)
  return (
    <>
      <p class="date-picker-chosen">
        {written(chosen, { weekday: 'short', day: 'numeric', month: 'short', year: 'numeric' })}
      </p>
      <MonthBar state={state} written={written} />
      <div class="date-picker-days">
        {weekdays.map(day => (
          <span key={day.getDay()} class="date-picker-weekday">
            {written(day, { weekday: 'narrow' })}
          </span>
        ))}
        {state.days.value.map((day, index) =>
          day ? (
            <button
              key={day.getTime()}
              type="button"
              disabled={!state.canChoose(day)}
              aria-pressed={day.getTime() === chosen.getTime()}
              onClick={() => {
                state.chosen.value = day
              }}
            >
              {day.getDate().toLocaleString(locale)}
            </button>
          ) : (
            <span key={index} />
          ),
        )}
      </div>
      <div class="date-picker-answers">
        <button type="button" onClick={() => onClose()}>
          {answers[locale].cancel}
        </button>
        <button type="button" onClick={() => onClose(state.answer)}>
          {answers[locale].choose}
        </button>
      </div>
    </>
  )
}

interface MonthBarProps {
  state: DatePickerState
  written: (day: Date, parts: Intl.DateTimeFormatOptions) => string
}

function MonthBar({ state, written }: MonthBarProps) {
  const month = state.month.value
  const turner = (months: number, label: string) => (
    <button
      type="button"
      class={months < 0 ? 'date-picker-back' : ''}
      aria-label={label}
      disabled={!state.canTurn(months)}
      onClick={() => state.turn(months)}
    >
      <AssetImage path="assets/icons/chevron_right.svg" color="currentColor" />
    </button>
  )
  return (
    <div class="date-picker-month">
      {turner(-1, Labels.previousMonth)}
      <span>{written(month, { month: 'long' })}</span>
      <select
        aria-label={Labels.year}
        value={month.getFullYear()}
        onChange={event => state.showYear(Number(event.currentTarget.value))}
      >
        {state.years.map(year => (
          <option key={year} value={year}>
            {written(new Date(year, 0), { year: 'numeric' })}
          </option>
        ))}
      </select>
      {turner(1, Labels.nextMonth)}
    </div>
  )
}

/** Any seven days that begin with a Sunday, for the names of the weekdays. */
const weekdays = Array.from({ length: 7 }, (_, index) => new Date(2023, 0, index + 1))
