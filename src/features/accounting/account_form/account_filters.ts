import {
  AllowListInputFormatter,
  type EditingValue,
  type InputFormatter,
  LengthFormatter,
} from '../../../common/ui/form/input_formatters'

/** Latin and Bengali letters and blanks. */
export const nameFormatters = [
  new AllowListInputFormatter('[a-zA-Z \\u0980-\\u09FF]'),
  new LengthFormatter(30),
]

/** Refuses what spoils the number. Of a text that is pasted into the empty field the first number stays. */
export class BalanceFormatter implements InputFormatter {
  formatEditUpdate(before: EditingValue, after: EditingValue): EditingValue {
    const [text = ''] = /\d+\.?\d*/.exec(after.text) ?? []
    if (text === after.text) return after
    return before.text === '' ? { text, start: text.length, end: text.length } : before
  }
}

export const balanceFormatters = [new BalanceFormatter(), new LengthFormatter(9)]
