import { inputFilter } from '../../../../common/ui/form/input_filter'
import {
  AllowListInputFormatter,
  type EditingValue,
  type InputFormatter,
} from '../../../../common/ui/form/input_formatters'
import { LengthFormatter } from '../../../../common/ui/form/length_formatter'

/** Latin and Bengali letters and blanks. */
export const nameFilter = inputFilter(
  new AllowListInputFormatter('[a-zA-Z \\u0980-\\u09FF]'),
  new LengthFormatter(30),
)

/** Of a pasted text the number at its beginning stays; a key that spoils the number is refused. */
export class BalanceFormatter implements InputFormatter {
  readonly #leadingNumber = new AllowListInputFormatter('(?<=^\\D*)\\d+\\.?\\d*')

  formatEditUpdate(before: EditingValue, after: EditingValue): EditingValue {
    const taken = this.#leadingNumber.formatEditUpdate(before, after)
    const isOneKey = after.text.length === before.text.length + 1
    return isOneKey && taken.text !== after.text ? before : taken
  }
}

export const balanceFilter = inputFilter(new BalanceFormatter(), new LengthFormatter(9))
