import { StringExtension } from '../../../common/formats/all_extension'
import { dateText, dateTimeText, parseDateTime } from '../../../common/formats/date_util'
import { bengaliDigits, groupedText, thousandGroups } from '../../../common/formats/number_text'

/** An amount for the accounting screens: "1234.5" gives ১,২৩৪.৫০, "1500.0" gives ১,৫০০. */
export function convertNumber(amount: string): string {
  const value = StringExtension.toDouble(amount) ?? Number.NaN
  const text = groupedText(value, thousandGroups, { atMost: 2, padded: true })
  return bengaliDigits(text.replace(/\.00$/, ''))
}

/** Digits, "." "-" and "," in Bengali; whatever else the text holds is left out. */
export function convertNumberDigits(text: string): string {
  return bengaliDigits(text.replace(/[^0-9.,-]/g, ''))
}

/** "2023-03-05T10:20:30" gives ৫ মার্চ ২০২৩. */
export function getDateInBangla(text: string): string {
  const { day, month, year } = parseDateTime(text, 'T')
  return `${bengaliDigits(`${day}`)} ${monthName(month)} ${bengaliDigits(`${year}`)}`
}

/** What the entry forms send back: 2023-03-05 10:20:30. */
export function getDateInEditFormatForAPI(text: string): string {
  return dateTimeText(parseDateTime(text, 'T'))
}

/** What the entry forms show: 05/03/2023. */
export function getDateInEditFormat(text: string): string {
  return dateText(parseDateTime(text, 'T')).split('-').reverse().join('/')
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
