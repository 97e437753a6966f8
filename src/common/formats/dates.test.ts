import { expect, it } from 'vitest'
import { dayAndTimeBn, dayBn, receiptTime, shortDay, timeAndDay } from './date_texts'
import { dateText, dateTimeOf, readDateTime } from './dates'

it('formats Bengali times with the part of the day and all spaces', () => {
  const cases = [
    ['2023-01-05 18:30:00', '৫ জানু ২০২৩, সন্ধ্যা  ০৬:৩০ '],
    ['2023-09-15 05:59:59', '১৫ সেপ্ট ২০২৩, রাত  ০৫:৫৯ '],
    ['2023-12-31 12:00:00', '৩১ ডিসে ২০২৩, দুপুর  ১২:০০ '],
    ['2023-12-31 17:05:00', '৩১ ডিসে ২০২৩, বিকাল  ০৫:০৫ '],
    ['2023-12-31 20:00:00', '৩১ ডিসে ২০২৩, রাত  ০৮:০০ '],
    ['2023-12-31 06:00:00', '৩১ ডিসে ২০২৩, সকাল  ০৬:০০ '],
  ] as const
  for (const [time, text] of cases) expect(dayAndTimeBn(time)).toBe(text)
})

it('formats English dates', () => {
  expect(shortDay('2023-09-05 10:00:00')).toBe('5 Sep 2023')
  expect(timeAndDay('2023-01-05 00:07:00')).toBe('12:07 AM, 5 January, 2023')
  const evening = new Date(2023, 0, 5, 18, 30)
  expect(receiptTime(evening)).toBe('2023-01-05, 06:30 PM')
  expect(dateText(dateTimeOf(evening))).toBe('2023-01-05')
})

it('formats the dates of the books', () => {
  expect(dayBn('2023-02-05T10:20:30')).toBe('৫ ফেব্রুয়ারী ২০২৩')
  expect(dayBn('2023-08-31T00:00:00')).toBe('৩১ আগষ্ট ২০২৩')
})

it.each(['5 January', '2023-02-29 10:00:00', '2023-13-05 10:00:00', '2023-01-05 24:00:00'])(
  'returns "%s" unchanged, because it is no valid date',
  text => {
    expect(readDateTime(text)).toBeUndefined()
    expect(dayAndTimeBn(text)).toBe(text)
  },
)
