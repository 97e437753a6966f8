import { expect, it } from 'vitest'
import {
  AllowListInputFormatter,
  amountPattern,
  DecimalTextInputFormatter,
  type EditingValue,
  RegExInputFormatter,
} from './input_formatters'

/** "12|.5" is the text 12.5 with the cursor after the 2. */
const value = (marked: string): EditingValue => {
  const start = marked.indexOf('|')
  return { text: marked.replace('|', ''), start, end: start }
}

const twoDecimals = new DecimalTextInputFormatter(2)
const amount = RegExInputFormatter.withRegex(amountPattern)
const digits = new AllowListInputFormatter('[0-9]')
const leadingNumber = new AllowListInputFormatter('^\\d+\\.?\\d{0,2}')

it.each([
  ['refuses a third decimal', twoDecimals, '1|2.34', '19|2.345', '1|2.34'],
  ['lets a computed amount be shortened', twoDecimals, '0.92625|', '0.9262|', '0.9262|'],
  ['completes a lone point', twoDecimals, '|', '.|', '0.|'],
  ['takes a point after a number', amount, '0|', '0.|', '0.|'],
  ['refuses a leading zero', amount, '|5', '0|5', '|5'],
  ['refuses a sign', amount, '|5', '-|5', '|5'],
  ['takes an empty text', amount, '5|', '|', '|'],
  ['lets a spoilt text be mended', amount, '-5x|', '-5|', '-5|'],
  ['keeps only digits', digits, '|', '12a3|', '123|'],
  ['keeps the cursor behind what it followed', digits, '12|3', '1a2b|3', '12|3'],
  ['keeps only a number at the start', leadingNumber, '1|', '1.5.7|', '1.5|'],
])('%s', (_name, formatter, before, after, taken) => {
  expect(formatter.formatEditUpdate(value(before), value(after))).toEqual(value(taken))
})
