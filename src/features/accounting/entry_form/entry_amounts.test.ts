import { expect, it } from 'vitest'
import {
  amountError,
  amountFormatters,
  dueText,
  excessiveAmount,
  missingAmount,
  paidOf,
  sentAmount,
} from './entry_amounts'

it.each([
  ['', '', missingAmount],
  ['000', '', missingAmount],
  ['0.', '', missingAmount],
  ['0.0', '.0', undefined],
  ['007.50', '7.50', undefined],
  ['1000000000', '1000000000', undefined],
  ['1000000000.5', '1000000000.5', excessiveAmount],
])('sends the amount "%s" as "%s", unless it is refused', (text, sent, error) => {
  expect([sentAmount(text), amountError(text)]).toEqual([sent, error])
})

it.each([
  ['100', '', '', 'বাকি আছে ১০০ টাকা'],
  ['100.3', '100.1', '100.1', 'বাকি আছে ০.২ টাকা'],
  ['100', '70', '70', 'বাকি আছে ৩০.০ টাকা'],
  ['0100', '500', '100', 'বাকি আছে ০ টাকা'],
  ['', '5', '5', 'বাকি আছে  টাকা'],
])('limits the paid part to the amount "%s": "%s" counts as "%s"', (amount, typed, paid, due) => {
  expect(paidOf(amount, typed)).toBe(paid)
  expect(dueText(amount, typed)).toBe(due)
})

it.each([
  ['1250000', '12500000', '12500000'],
  ['1000000000.0', '1000000000.00', '1000000000.00'],
  ['1000000000.00', '1000000000.000', '1000000000.00'],
  ['300', '.300', '300'],
  ['150', '1a50', '150'],
  ['12.5', '12.5.', '12.5'],
])('accepts amounts up to the largest, without a leading point: %s, then %s', (before, after, taken) => {
  const value = (text: string) => ({ text, start: text.length, end: text.length })
  const typed = amountFormatters.reduce(
    (edited, formatter) => formatter.formatEditUpdate(value(before), edited),
    value(after),
  )
  expect(typed.text).toBe(taken)
})
