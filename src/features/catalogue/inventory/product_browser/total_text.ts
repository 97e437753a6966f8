import { readNumber, shortAmountBn } from '../../../../common/formats/amounts'

/** Formats a total of all products for the line above a list. */
export function totalText(total: string | undefined): string {
  return shortAmountBn(amountOf(total))
}

/** Returns 0 if the total is missing. */
export function amountOf(total: string | undefined): number {
  return readNumber(total) ?? 0
}
