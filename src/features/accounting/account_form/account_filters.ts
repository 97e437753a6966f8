import {
  AllowListInputFormatter,
  LengthFormatter,
  RegExInputFormatter,
} from '../../../common/ui/form/input_formatters'
import { longestAmount } from '../entry_form/entry_amounts'

/** Latin and Bengali letters and blanks. */
export const nameFormatters = [
  new AllowListInputFormatter('[a-zA-Z \\u0980-\\u09FF]'),
  new LengthFormatter(30),
]

/** A pasted "৳ 1,500" is 1500, and never 1. */
export const balanceFormatters = [
  new AllowListInputFormatter('[0-9.]'),
  RegExInputFormatter.withRegex('(\\d+\\.?\\d*)?'),
  longestAmount,
]
