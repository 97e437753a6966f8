import { expect, it } from 'vitest'
import { BalanceFormatter } from './account_filters'

const value = (text: string) => ({ text, start: text.length, end: text.length })

it.each([
  ['a point in front', '150', '.150', '150'],
  ['a second point', '12.5', '12.5.', '12.5'],
  ['a letter in the middle', '150', '1a50', '150'],
  ['a pasted number with more behind it', '', '12.5.3', '12.5'],
  ['a pasted debt', '', '-1500', '1500'],
  ['a digit', '12.5', '12.53', '12.53'],
])('takes of a balance what is a number: %s', (_, before, after, taken) => {
  expect(new BalanceFormatter().formatEditUpdate(value(before), value(after)).text).toBe(taken)
})
