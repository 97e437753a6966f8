/** A day of the calendar, without a time zone. */
export interface Day {
  year: number
  month: number
  day: number
}

/** A day and a time in Bangladesh. */
export interface DateTime extends Day {
  hour: number
  minute: number
  second: number
}

const dateAndTime = /^(\d{4})-(\d\d)-(\d\d)[ T](\d\d):(\d\d):(\d\d)$/

/** Reads "2023-01-05 18:30:00", or the same with a "T". Undefined for other texts and impossible dates. */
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

/**
 * Milliseconds that Bangladesh is ahead of UTC, all year. Shops and the back-end use this time, whatever zone
 * the phone is set to.
 */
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

/** Converts a date from a reply to milliseconds since 1970, like `Date.now()`. NaN for an invalid date. */
export function timestampOf(text = ''): number {
  return Date.parse(`${text.replace(' ', 'T')}Z`) - aheadOfUtc
}

/** Formats a day as 2023-01-05. */
export function dateText({ year, month, day }: Day): string {
  return `${String(year).padStart(4, '0')}-${twoDigits(month)}-${twoDigits(day)}`
}

/** Formats a day and time as 2023-01-05 18:30:00. */
export function dateTimeText(time: DateTime): string {
  return `${dateText(time)} ${twoDigits(time.hour)}:${twoDigits(time.minute)}:${twoDigits(time.second)}`
}

export const twoDigits = (value: number) => String(value).padStart(2, '0')
