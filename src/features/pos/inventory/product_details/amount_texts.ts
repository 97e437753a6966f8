import { StringExtension } from '../../../../common/formats/all_extension'
import { Constants } from '../../../../common/formats/constants'

/** "৳ 72", and the sign alone where the back-end names no price. */
export function moneyText(amount: string): string {
  return `${Constants.currency} ${StringExtension.present(amount) ?? ''}`
}

/** "250 কেজি"; "∞" for what nobody counts. */
export function countText(stock: string, unit = ''): string {
  return `${StringExtension.present(stock) ?? '∞'} ${unit}`
}

/** "10%" or "10৳" */
export function discountText(discount: string, isPercentage: boolean): string {
  return (
    (StringExtension.present(discount) ?? '') + (isPercentage ? Constants.percentage : Constants.currency)
  )
}
