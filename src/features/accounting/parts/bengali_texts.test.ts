import { expect, it } from 'vitest'
import { amountText, dayText } from './bengali_texts'

it('writes amounts and days, and leaves empty what none can be read from', () => {
  const amounts = [
    [1234.5, '১,২৩৪.৫০'],
    [1500, '১,৫০০'],
    [-75, '-৭৫'],
    [0.5, '০.৫০'],
    [1_000_000, '১,০০০,০০০'],
    [undefined, ''],
    // What a reply means by 1e999.
    [Number.POSITIVE_INFINITY, ''],
  ] as const
  for (const [amount, text] of amounts) expect(amountText(amount)).toBe(text)
  const days = [
    ['2023-02-05T10:20:30', '৫ ফেব্রুয়ারী ২০২৩'],
    ['2023-08-31T00:00:00', '৩১ আগষ্ট ২০২৩'],
    ['5 January', ''],
    [undefined, ''],
  ] as const
  for (const [time, text] of days) expect(dayText(time)).toBe(text)
})
