import { pageStack } from '../../../app/page_stack'
import type { Day } from '../../formats/dates'
import { DatePicker } from './date_picker'
import type { DateRange, PickerLocale } from './date_picker_state'

/** Opens a calendar. Resolves with the chosen day, or undefined if the owner cancels. */
export function pickDate(range: DateRange, locale: PickerLocale = 'en'): Promise<Day | undefined> {
  const dialog = pageStack.openDialog<Day>(
    handle => <DatePicker range={range} locale={locale} onClose={handle.close} />,
    {
      class: 'date-picker',
      tapOutside: 'closes',
      label: locale === 'bn' ? 'তারিখ সিলেক্ট করুন' : 'Select date',
    },
  )
  return dialog.result
}
