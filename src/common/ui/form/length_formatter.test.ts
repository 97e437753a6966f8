import { expect, it } from 'vitest'
import { LengthFormatter } from './length_formatter'

const value = (text: string) => ({ text, start: text.length, end: text.length })

it.each([
  ['a pasted text', '', 'দোকানদার', 'দোকান'],
  ['a letter too many in the middle', 'দোকান', 'দোদাকান', 'দোকান'],
  ['a sign on the last letter', 'দোকান', 'দোকানা', 'দোকানা'],
])('counts letters as a reader does: %s', (_, before, after, taken) => {
  expect(new LengthFormatter(3).formatEditUpdate(value(before), value(after)).text).toBe(taken)
})
