import { bengaliDigits } from './amounts'
import { type DateTime, dateText, dateTimeOf, readDateTime, twoDigits } from './dates'

/** Formats a time for receipts: 2023-01-05, 06:30 PM. */
export function receiptTime(now = new Date()): string {
  const time = dateTimeOf(now)
  return `${dateText(time)}, ${twelveHours(time)} ${half(time)}`
}

/** Formats a date and time as ৫ জানু ২০২৩, সন্ধ্যা  ০৬:৩০, with a space at the end. */
export const dayAndTimeBn = shown(time => {
  const date = `${time.day} ${shortMonthsBn[time.month - 1]} ${time.year}`
  return bengaliDigits(`${date}, ${partOfDay(time.hour)}  ${twelveHours(time)} `)
})

/** Formats a date as ৫ মার্চ ২০২৩. */
export const dayBn = shown(({ day, month, year }) => bengaliDigits(`${day} ${monthBn(month)} ${year}`))

/** Formats a date as 5 Jan 2023. */
export const shortDay = shown(({ day, month, year }) => `${day} ${months[month - 1]?.slice(0, 3)} ${year}`)

/** Formats a date and time as 06:30 PM, 5 January, 2023. */
export const timeAndDay = shown(
  time => `${twelveHours(time)} ${half(time)}, ${time.day} ${months[time.month - 1]}, ${time.year}`,
)

/** Returns the Bengali name of a month from 1 to 12. */
export function monthBn(month: number): string {
  return monthsBn[month - 1]!
}

/** Returns a function that formats the dates of replies. It returns any other text unchanged. */
function shown(write: (time: DateTime) => string) {
  return (text: string | undefined): string => {
    const time = readDateTime(text)
    return time ? write(time) : (text ?? '')
  }
}

const months = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
]

const monthsBn = [
  'জানুয়ারি',
  'ফেব্রুয়ারী',
  'মার্চ',
  'এপ্রিল',
  'মে',
  'জুন',
  'জুলাই',
  'আগষ্ট',
  'সেপ্টেম্বর',
  'অক্টোবর',
  'নভেম্বর',
  'ডিসেম্বর',
]

/** A table of our own, because browsers abbreviate Bengali months in different ways. */
const shortMonthsBn = [
  'জানু',
  'ফেব',
  'মার্চ',
  'এপ্রিল',
  'মে',
  'জুন',
  'জুলাই',
  'আগস্ট',
  'সেপ্ট',
  'অক্টো',
  'নভেম্বর',
  'ডিসে',
]

function partOfDay(hour: number): string {
  if (hour < 6 || hour >= 20) return 'রাত'
  if (hour < 12) return 'সকাল'
  if (hour < 16) return 'দুপুর'
  return hour < 18 ? 'বিকাল' : 'সন্ধ্যা'
}

function twelveHours({ hour, minute }: DateTime): string {
  return `${twoDigits(hour % 12 || 12)}:${twoDigits(minute)}`
}

const half = ({ hour }: DateTime) => (hour < 12 ? 'AM' : 'PM')
