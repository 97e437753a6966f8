import { expect, it } from 'vitest'
import {
  AllowListInputFormatter,
  amountPattern,
  anyDigits,
  DecimalTextInputFormatter,
  type EditingValue,
  LengthFormatter,
  leadingPoint,
  RegExInputFormatter,
} from './input_formatters'

/** "12|.5" is the text 12.5 with the cursor after the 2, "[12].5" has the 12 marked. */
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
  ['lets a computed amount be shortened', twoDecimals, '0.92625|', '0.9262|', '0.9262|'],
  ['completes a lone point', leadingPoint, '|', '.|', '0.|'],
  ['reads Bengali digits, and leaves the cursor', anyDigits, '12|.5', '12৩|.5', '123|.5'],
  ['takes a point after a number', amount, '0|', '0.|', '0.|'],
  ['refuses a leading zero', amount, '|5', '0|5', '|5'],
  ['refuses a sign', amount, '|5', '-|5', '|5'],
  ['takes an empty text', amount, '5|', '|', '|'],
  ['lets a spoilt text be mended', amount, '-5x|', '-5|', '-5|'],
  ['keeps only digits', digits, '|', '12a3|', '123|'],
  ['keeps the cursor behind what it followed', digits, '12|3', '1a2b|3', '12|3'],
  ['keeps a marked number when a letter is typed over it', digits, '[125]', 'a|', '[125]'],
  ['leaves alone what could not be typed', digits, '+880-1|', '+880-17|', '+880-17|'],
  ['refuses a letter too many, in the middle too', three, 'দো|কান', 'দোদা|কান', 'দো|কান'],
  ['counts no sign on a letter', three, 'দোকান|', 'দোকানা|', 'দোকানা|'],
  ['never cuts a pasted text', three, '[12]', '1250000|', '[12]'],
  ['lets a longer text be shortened', three, '12500|', '1250|', '1250|'],
])('%s', (_name, formatter, before, after, taken) => {
  expect(formatter.formatEditUpdate(value(before), value(after))).toEqual(value(taken))
})

it('lets a text that was stored longer become as long as it was, and no longer', () => {
  const edit = (before: string, after: string) =>
    three.formatEditUpdate(value(before), value(after), '12500').text
  expect([edit('1250|', '12507|'), edit('12507|', '125071|')]).toEqual(['12507', '12507'])
})
