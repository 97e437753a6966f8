import { bengaliDigits } from './number_text'

/** A local date and time as the clock on the wall shows it; no time zone ever changes the numbers. */
interface DateTime {
  year: number
  month: number
  day: number
  hour: number
  minute: number
  second: number
}

const dateAndTime = /^(\d{4})-(\d\d)-(\d\d)([ T])(\d\d):(\d\d):(\d\d)$/

/** Reads "yyyy-MM-dd HH:mm:ss", or the same with a "T" in the middle. Any other text is refused. */
export function parseDateTime(text: string, between: ' ' | 'T' = ' '): DateTime {
  const match = dateAndTime.exec(text)
  const [, year = 0, month = 0, day = 0, , hour = 0, minute = 0, second = 0] = match?.map(Number) ?? []
  const isReal =
    match?.[4] === between &&
    month >= 1 &&
    month <= 12 &&
    day >= 1 &&
    day <= new Date(Date.UTC(year, month, 0)).getUTCDate() &&
    hour < 24 &&
    minute < 60 &&
    second < 60
  if (!isReal) throw new FormatError(text)
  return { year, month, day, hour, minute, second }
}

export class FormatError extends Error {
  constructor(text: string) {
    super(`"${text}" is no date and time`)
    this.name = 'FormatError'
  }
}

export function dateTimeOf(date: Date): DateTime {
  return {
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    day: date.getDate(),
    hour: date.getHours(),
    minute: date.getMinutes(),
    second: date.getSeconds(),
  }
}

/** 2023-01-05 */
export function dateText({ year, month, day }: DateTime): string {
  return `${String(year).padStart(4, '0')}-${two(month)}-${two(day)}`
}

/** 2023-01-05 18:30:00 */
export function dateTimeText(time: DateTime): string {
  return `${dateText(time)} ${two(time.hour)}:${two(time.minute)}:${two(time.second)}`
}

/** The dates of lists, details and receipts. The texts taken have the form "yyyy-MM-dd HH:mm:ss". */
export class DateFormatUtils {
  static readonly instance = new DateFormatUtils()

  /** 2023-01-05 */
  getCurrent(now = new Date()): string {
    return dateText(dateTimeOf(now))
  }

  /** 2023-01-05, 06:30 PM */
  getPrintTime(now = new Date()): string {
    const time = dateTimeOf(now)
    return `${dateText(time)}, ${twelveHours(time)} ${half(time)}`
  }

  /** ৫ জানু ২০২৩, সন্ধ্যা  ০৬:৩০, with a blank at the end. */
  formatDateWithTime(text: string): string {
    const time = parseDateTime(text)
    const date = `${time.day} ${shortMonthsBn[time.month - 1]} ${time.year}`
    return bengaliDigits(`${date}, ${partOfDay(time.hour)}  ${twelveHours(time)} `)
  }

  /** 5 Jan 2023 */
  formatDateDayMonthYear(text: string): string {
    const { day, month, year } = parseDateTime(text)
    return `${day} ${months[month - 1]?.slice(0, 3)} ${year}`
  }

  /** 06:30 PM, 5 January, 2023 */
  formatDateDynamic(text: string): string {
    const time = parseDateTime(text)
    return `${twelveHours(time)} ${half(time)}, ${time.day} ${months[time.month - 1]}, ${time.year}`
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
