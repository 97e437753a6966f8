import { readNumber, shortAmountBn } from '../../../../common/formats/amounts'

/** A total of all products, as it stands above a list. */
export function totalText(total: string | undefined): string {
  return shortAmountBn(amountOf(total))
}

/** 0 for a total that never came. */
export function amountOf(total: string | undefined): number {
  return readNumber(total) ?? 0
}
