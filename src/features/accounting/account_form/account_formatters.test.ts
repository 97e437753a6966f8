import { expect, it } from 'vitest'
import { balanceFormatters } from './account_formatters'

const value = (text: string) => ({ text, start: text.length, end: text.length })

it.each([
  ['a leading point', '150', '.150', '150'],
  ['a second point', '12.5', '12.5.', '12.5'],
  ['a letter in the middle', '150', '1a50', '150'],
  ['a pasted amount with a comma', '', '৳ 1,500', '1500'],
  ['a pasted negative amount', '', '-1500', '1500'],
  ['a pasted date', '', '12.5.30', ''],
  ['a digit', '12.5', '12.53', '12.53'],
])('accepts only a valid balance: %s', (_, before, after, taken) => {
  const typed = balanceFormatters.reduce(
    (edited, formatter) => formatter.formatEditUpdate(value(before), edited),
    value(after),
  )
  expect(typed.text).toBe(taken)
})
