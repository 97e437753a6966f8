import { parseDateTime } from '../../../common/formats/date_util'
import { bengaliDigits, groupedText, thousandGroups } from '../../../common/formats/number_text'

/** An amount of the books: ১,২৩৪.৫০ or ১,৫০০. Empty where there is none that could be read. */
export function amountText(amount: number | undefined): string {
  if (amount === undefined || !Number.isFinite(amount)) return ''
  const text = groupedText(amount, thousandGroups, { atMost: 2, padded: true })
  return bengaliDigits(text.replace(/\.00$/, ''))
}

/** "2023-03-05T10:20:30" gives ৫ মার্চ ২০২৩. Empty for what is no date: the rest of a row is still of use. */
export function dayText(time = ''): string {
  try {
    const { day, month, year } = parseDateTime(time, 'T')
    return `${bengaliDigits(`${day}`)} ${monthName(month)} ${bengaliDigits(`${year}`)}`
  } catch {
    return ''
  }
}

/** From 1 to 12. */
export function monthName(month: number): string {
  return months[month - 1]!
}

const months = [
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
