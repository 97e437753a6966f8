import Big from 'big.js'
import { realText } from '../../../common/api/json_text'
import { bengaliDigits, readNumber } from '../../../common/formats/amounts'
import { LengthFormatter, RegExInputFormatter } from '../../../common/ui/form/input_formatters'

export const missingAmount = 'টাকার পরিমাণ দেয়া বাকি আছে।'
export const excessiveAmount = 'টাকার পরিমাণ বেশি দেয়া হয়েছে'

/** Limits an amount to the length of the largest one that `amountError` accepts: 1000000000.00 */
const longestAmount = new LengthFormatter(13)

/** Accepts a number without a leading point. */
export const amountFormatters = [RegExInputFormatter.withRegex('(\\d+\\.?\\d*)?'), longestAmount]

/** Returns the amount as it is sent: without leading zeros. Empty if only zeros were typed. */
export function sentAmount(text: string): string {
  const sent = text.replace(/^0+/, '')
  return sent === '.' ? '' : sent
}

/** Returns the error text for the amount of an entry, or undefined if the amount is valid. */
export function amountError(text: string): string | undefined {
  if (sentAmount(text) === '') return missingAmount
  return amountOf(text) > 1_000_000_000 ? excessiveAmount : undefined
}

/** Returns the paid part, limited to the amount. */
export function paidOf(amount: string, paid: string): string {
  return amount !== '' && amountOf(paid) >= amountOf(amount) ? sentAmount(amount) : paid
}

/** Returns the text that says how much of the amount is due. */
export function dueText(amount: string, paid: string): string {
  return `বাকি আছে ${bengaliDigits(dueOf(amount, paid))} টাকা`
}

function dueOf(amount: string, paid: string): string {
  if (amount === '' || paid === '') return amount
  const due = new Big(amountOf(amount)).minus(amountOf(paid)).toNumber()
  return due > 0 ? realText(due) : '0'
}

const amountOf = (text: string) => readNumber(text) ?? 0
