import { StringExtension } from '../../common/formats/all_extension'
import { DateFormatUtils } from '../../common/formats/date_util'

/** ৫ জানু ২০২৩, সন্ধ্যা  ০৬:৩০; nothing for what is no date. */
export const timeText = (date: string | undefined) => read(date, DateFormatUtils.instance.formatDateWithTime)

/** 5 Jan 2023 */
export const dayText = (date: string | undefined) =>
  read(date, DateFormatUtils.instance.formatDateDayMonthYear)

/** ৳150.5, as the back-end writes it; ৳0.00 for what is no number. */
export function takaAsGiven(amount: string | undefined): string {
  return StringExtension.toDouble(amount) === undefined ? '৳0.00' : `৳${amount}`
}

function read(date: string | undefined, format: (date: string) => string): string {
  try {
    return date === undefined ? '' : format(date)
  } catch {
    return ''
  }
}
