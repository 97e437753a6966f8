import {
  AllowListInputFormatter,
  LengthFormatter,
  RegExInputFormatter,
} from '../../../common/ui/form/input_formatters'
import { longestAmount } from '../entry_form/entry_amounts'

/** Allow Latin and Bengali letters and spaces. */
export const nameFormatters = [
  new AllowListInputFormatter('[a-zA-Z \\u0980-\\u09FF]'),
  new LengthFormatter(30),
]

/** Turn a pasted "৳ 1,500" into 1500, not into 1. */
export const balanceFormatters = [
  new AllowListInputFormatter('[0-9.]'),
  RegExInputFormatter.withRegex('(\\d+\\.?\\d*)?'),
  longestAmount,
]
