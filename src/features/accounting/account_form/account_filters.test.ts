import { expect, it } from 'vitest'
import { balanceFormatters } from './account_filters'

const value = (text: string) => ({ text, start: text.length, end: text.length })

it.each([
  ['a point in front', '150', '.150', '150'],
  ['a second point', '12.5', '12.5.', '12.5'],
  ['a letter in the middle', '150', '1a50', '150'],
  ['a pasted sum with its comma', '', '৳ 1,500', '1500'],
  ['a pasted debt', '', '-1500', '1500'],
  ['a pasted date', '', '12.5.30', ''],
  ['a digit', '12.5', '12.53', '12.53'],
])('takes of a balance what is a number: %s', (_, before, after, taken) => {
  const typed = balanceFormatters.reduce(
    (edited, formatter) => formatter.formatEditUpdate(value(before), edited),
    value(after),
  )
  expect(typed.text).toBe(taken)
})
