import { StringExtension } from '../../../../common/formats/all_extension'
import { NumberFormatterUtil } from '../../../../common/formats/number_formatter_util'

/** A total of all products, as it stands above a list. */
export function totalText(total: string | undefined): string {
  return NumberFormatterUtil.currencyFormatterBn(amountOf(total))
}

/** 0 for a total that never came. */
export function amountOf(total: string | undefined): number {
  return StringExtension.toDouble(total) ?? 0
}
