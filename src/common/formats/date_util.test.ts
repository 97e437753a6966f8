import { expect, it } from 'vitest'
import { DateFormatUtils, FormatError, parseDateTime } from './date_util'

const formats = DateFormatUtils.instance

it('names the part of the day and keeps every blank', () => {
  const cases = [
    ['2023-01-05 18:30:00', '৫ জানু ২০২৩, সন্ধ্যা  ০৬:৩০ '],
    ['2023-09-15 05:59:59', '১৫ সেপ্ট ২০২৩, রাত  ০৫:৫৯ '],
    ['2023-12-31 12:00:00', '৩১ ডিসে ২০২৩, দুপুর  ১২:০০ '],
    ['2023-12-31 17:05:00', '৩১ ডিসে ২০২৩, বিকাল  ০৫:০৫ '],
    ['2023-12-31 20:00:00', '৩১ ডিসে ২০২৩, রাত  ০৮:০০ '],
    ['2023-12-31 06:00:00', '৩১ ডিসে ২০২৩, সকাল  ০৬:০০ '],
  ] as const
  for (const [time, text] of cases) expect(formats.formatDateWithTime(time)).toBe(text)
})

it('writes the English dates', () => {
  expect(formats.formatDateDayMonthYear('2023-09-05 10:00:00')).toBe('5 Sep 2023')
  expect(formats.formatDateDynamic('2023-01-05 00:07:00')).toBe('12:07 AM, 5 January, 2023')
  const evening = new Date(2023, 0, 5, 18, 30)
  expect(formats.getPrintTime(evening)).toBe('2023-01-05, 06:30 PM')
  expect(formats.getCurrent(evening)).toBe('2023-01-05')
})

it.each(['', '2023-02-29 10:00:00', '2023-01-05T10:00:00', '2023-13-05 10:00:00', '2023-01-05 24:00:00'])(
  'refuses "%s"',
  text => {
    expect(() => parseDateTime(text)).toThrow(FormatError)
  },
)
