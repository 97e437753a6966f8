import { expect, it } from 'vitest'
import {
  convertNumber,
  convertNumberDigits,
  getDateInBangla,
  getDateInEditFormat,
  getDateInEditFormatForAPI,
} from './bengali_texts'

it('writes amounts and dates as the accounting screens show them', () => {
  const cases = [
    [convertNumber, '1234.5', '১,২৩৪.৫০'],
    [convertNumber, '1500.0', '১,৫০০'],
    [convertNumber, '-75', '-৭৫'],
    [convertNumber, '0.5', '০.৫০'],
    [convertNumber, '1000000', '১,০০০,০০০'],
    [convertNumberDigits, '12:30 PM', '১২৩০'],
    [convertNumberDigits, '১২', ''],
    [convertNumberDigits, '-1,200.50', '-১,২০০.৫০'],
    [getDateInBangla, '2023-02-05T10:20:30', '৫ ফেব্রুয়ারী ২০২৩'],
    [getDateInBangla, '2023-08-31T00:00:00', '৩১ আগষ্ট ২০২৩'],
    [getDateInEditFormatForAPI, '2023-03-05T10:20:30', '2023-03-05 10:20:30'],
    [getDateInEditFormat, '2023-03-05T10:20:30', '05/03/2023'],
  ] as const
  for (const [write, text, written] of cases) expect(write(text)).toBe(written)
})

it('refuses an amount that is none', () => {
  expect(() => convertNumber('12a')).toThrow()
})
