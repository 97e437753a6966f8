import Big from 'big.js'
import { realText } from '../../../common/api/json_text'
import { bengaliDigits, readNumber } from '../../../common/formats/amounts'
import { LengthFormatter, RegExInputFormatter } from '../../../common/ui/form/input_formatters'

export const missingAmount = 'টাকার পরিমাণ দেয়া বাকি আছে।'
export const excessiveAmount = 'টাকার পরিমাণ বেশি দেয়া হয়েছে'

/** What `amountError` allows, with its paisa: 1000000000.00 */
export const longestAmount = new LengthFormatter(13)

/** The second pattern lets nobody begin with a point, the first keeps a text that begins so (.5) a number. */
export const amountFormatters = [
  RegExInputFormatter.withRegex('\\d*\\.?\\d*'),
  RegExInputFormatter.withRegex('(\\d+\\.?\\d*)?'),
  longestAmount,
]

/** As it is sent: as typed, without the zeros at its beginning. Empty when nothing but zeros was typed. */
export function sentAmount(text: string): string {
  const sent = text.replace(/^0+/, '')
  return sent === '.' ? '' : sent
}

/** What is wrong with the amount of an entry, if anything. */
export function amountError(text: string): string | undefined {
  if (sentAmount(text) === '') return missingAmount
  return amountOf(text) > 1_000_000_000 ? excessiveAmount : undefined
}

/** Not more than the amount can have been paid of it. */
export function paidOf(amount: string, paid: string): string {
  return amount !== '' && amountOf(paid) >= amountOf(amount) ? sentAmount(amount) : paid
}

/** What is left to pay, in words. */
export function dueText(amount: string, paid: string): string {
  return `বাকি আছে ${bengaliDigits(dueOf(amount, paid))} টাকা`
}

function dueOf(amount: string, paid: string): string {
  if (amount === '' || paid === '') return amount
  const due = new Big(amountOf(amount)).minus(amountOf(paid)).toNumber()
  return due > 0 ? realText(due) : '0'
}

const amountOf = (text: string) => readNumber(text) ?? 0
