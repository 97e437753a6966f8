import { expect, it } from 'vitest'
import {
  AllowListInputFormatter,
  amountPattern,
  DecimalTextInputFormatter,
  type EditingValue,
  LengthFormatter,
  leadingPoint,
  plainAmount,
  plainMobileNumber,
  RegExInputFormatter,
  toLatinDigits,
} from './input_formatters'

/** Reads a cursor or selection: "12|.5" has the cursor after the 2, and "[12].5" has the 12 selected. */
const value = (marked: string): EditingValue => {
  const start = marked.search(/[|[]/)
  const text = marked.replace(/[|[\]]/g, '')
  return { text, start, end: marked.includes('[') ? marked.indexOf(']') - 1 : start }
}

const twoDecimals = new DecimalTextInputFormatter(2)
const amount = RegExInputFormatter.withRegex(amountPattern)
const digits = new AllowListInputFormatter('[0-9]')
const three = new LengthFormatter(3)

it.each([
  ['refuses a third decimal', twoDecimals, '1|2.34', '19|2.345', '1|2.34'],
  ['allows deleting decimals of a calculated amount', twoDecimals, '0.92625|', '0.9262|', '0.9262|'],
  ['turns a lone point into "0."', leadingPoint, '|', '.|', '0.|'],
  ['adds the zero again while a keyboard composes .75', leadingPoint, '0.|', '.7|', '0.7|'],
  ['converts Bengali digits and keeps the cursor', toLatinDigits, '12|.5', '12৩|.5', '123|.5'],
  ['keeps the cursor when it removes a comma', plainAmount, '1,2|0', '1,25|0', '125|0'],
  [
    'keeps the cursor in a phone number',
    plainMobileNumber,
    '+8801711|00501',
    '+88017110|00501',
    '017110|00501',
  ],
  ['accepts a point after a number', amount, '0|', '0.|', '0.|'],
  ['refuses a leading zero', amount, '|5', '0|5', '|5'],
  ['refuses a minus sign', amount, '|5', '-|5', '|5'],
  ['accepts an empty text', amount, '5|', '|', '|'],
  ['allows correcting an invalid text', amount, '-5x|', '-5|', '-5|'],
  ['keeps only digits', digits, '|', '12a3|', '123|'],
  ['keeps the cursor after the same digit', digits, '12|3', '1a2b|3', '12|3'],
  ['keeps a selected number when a letter is typed over it', digits, '[125]', 'a|', '[125]'],
  ['keeps a plus or minus sign that was there before', digits, '+880-1|', '+880-17|', '+880-17|'],
  ['refuses a letter beyond the limit, even in the middle', three, 'দো|কান', 'দোদা|কান', 'দো|কান'],
  ['counts a letter with its vowel sign as one', three, 'দোকান|', 'দোকানা|', 'দোকানা|'],
  ['refuses a pasted text that is too long instead of cutting it', three, '[12]', '1250000|', '[12]'],
  ['allows shortening a text that is too long', three, '12500|', '1250|', '1250|'],
])('%s', (_name, formatter, before, after, taken) => {
  expect(formatter.formatEditUpdate(value(before), value(after))).toEqual(value(taken))
})

it('allows a stored text that is too long to get back to its old length, but not beyond', () => {
  const edit = (before: string, after: string) =>
    three.formatEditUpdate(value(before), value(after), '12500').text
  expect([edit('1250|', '12507|'), edit('12507|', '125071|')]).toEqual(['12507', '12507'])
})
