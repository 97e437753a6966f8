import { bengaliDigits } from './amounts'

/** A day of the calendar; no time zone ever changes its numbers. */
export interface Day {
  year: number
  month: number
  day: number
}

/** The same with its time, as the clock on the shop's wall shows it. */
interface DateTime extends Day {
  hour: number
  minute: number
  second: number
}

const dateAndTime = /^(\d{4})-(\d\d)-(\d\d)[ T](\d\d):(\d\d):(\d\d)$/

/** Reads "yyyy-MM-dd HH:mm:ss", or the same with a "T" in the middle; nothing from any other text. */
export function readDateTime(text = ''): DateTime | undefined {
  const [, year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0] =
    dateAndTime.exec(text)?.map(Number) ?? []
  const isReal =
    month >= 1 &&
    month <= 12 &&
    day >= 1 &&
    day <= new Date(Date.UTC(year, month, 0)).getUTCDate() &&
    hour < 24 &&
    minute < 60 &&
    second < 60
  return isReal ? { year, month, day, hour, minute, second } : undefined
}

/** Bangladesh is at +6 the whole year. Shops and the back-end go by that, in whatever zone the phone believes to be. */
const aheadOfUtc = 6 * 3_600_000

export function dateTimeOf(moment: Date): DateTime {
  const there = new Date(moment.getTime() + aheadOfUtc)
  return {
    year: there.getUTCFullYear(),
    month: there.getUTCMonth() + 1,
    day: there.getUTCDate(),
    hour: there.getUTCHours(),
    minute: there.getUTCMinutes(),
    second: there.getUTCSeconds(),
  }
}

/** When it was that time, in milliseconds as of `Date.now()`; NaN for what is no date. */
export function momentOf(text = ''): number {
  return Date.parse(`${text.replace(' ', 'T')}Z`) - aheadOfUtc
}

/** 2023-01-05 */
export function dateText({ year, month, day }: Day): string {
  return `${String(year).padStart(4, '0')}-${two(month)}-${two(day)}`
}

/** 2023-01-05 18:30:00 */
export function dateTimeText(time: DateTime): string {
  return `${dateText(time)} ${two(time.hour)}:${two(time.minute)}:${two(time.second)}`
}

/** 2023-01-05, 06:30 PM */
export function printTime(now = new Date()): string {
  const time = dateTimeOf(now)
  return `${dateText(time)}, ${twelveHours(time)} ${half(time)}`
}

/** ৫ জানু ২০২৩, সন্ধ্যা  ০৬:৩০, with a blank at the end. */
export const dayAndTimeBn = shown(time => {
  const date = `${time.day} ${shortMonthsBn[time.month - 1]} ${time.year}`
  return bengaliDigits(`${date}, ${partOfDay(time.hour)}  ${twelveHours(time)} `)
})

/** ৫ মার্চ ২০২৩ */
export const dayBn = shown(({ day, month, year }) => bengaliDigits(`${day} ${monthBn(month)} ${year}`))

/** 5 Jan 2023 */
export const shortDay = shown(({ day, month, year }) => `${day} ${months[month - 1]?.slice(0, 3)} ${year}`)

/** 06:30 PM, 5 January, 2023 */
export const timeAndDay = shown(
  time => `${twelveHours(time)} ${half(time)}, ${time.day} ${months[time.month - 1]}, ${time.year}`,
)

/** From 1 to 12. */
export function monthBn(month: number): string {
  return monthsBn[month - 1]!
}

/** For the texts of replies, in any form that `readDateTime` reads. What is no date stands as it came. */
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

/** Our own table, since browsers shorten Bengali months each in their way. */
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
  return `${two(hour % 12 || 12)}:${two(minute)}`
}

const half = ({ hour }: DateTime) => (hour < 12 ? 'AM' : 'PM')

const two = (value: number) => String(value).padStart(2, '0')
