import { DateFormatUtils } from '../../../common/formats/date_util'

/** ৫ জানু ২০২৩, সন্ধ্যা  ০৬:৩০; nothing for what is no date. */
export const timeText = (date: string | undefined) => read(date, DateFormatUtils.instance.formatDateWithTime)

/** 5 Jan 2023 */
export const dayText = (date: string | undefined) =>
  read(date, DateFormatUtils.instance.formatDateDayMonthYear)

function read(date: string | undefined, format: (date: string) => string): string {
  try {
    return date === undefined ? '' : format(date)
  } catch {
    return ''
  }
}
