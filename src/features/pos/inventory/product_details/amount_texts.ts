import { Constants } from '../../../../common/formats/constants'

/** "৳ 72", and the sign alone where the back-end names no price. */
export function moneyText(amount: string): string {
  return `${Constants.currency} ${named(amount) ?? ''}`
}

/** "250 কেজি"; "∞" for what nobody counts. */
export function countText(stock: string, unit = ''): string {
  return `${named(stock) ?? '∞'} ${unit}`
}

/** "10%" or "10৳" */
export function discountText(discount: string, isPercentage: boolean): string {
  return (named(discount) ?? '') + (isPercentage ? Constants.percentage : Constants.currency)
}

function named(amount: string): string | undefined {
  return amount === 'null' ? undefined : amount
}
