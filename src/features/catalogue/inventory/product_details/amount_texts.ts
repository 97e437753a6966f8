import { present } from '../../../../common/formats/amounts'

/** "৳ 72"; "–" for a price that isn't set. */
export function moneyText(amount: string): string {
  const price = present(amount)
  return price ? `৳ ${price}` : '–'
}

/** "250 কেজি"; "∞" for what nobody counts. */
export function countText(stock: string, unit = ''): string {
  return `${present(stock) ?? '∞'} ${unit}`
}

/** "10%" or "10৳"; "–" for none. */
export function discountText(discount: string, isPercentage: boolean): string {
  const amount = present(discount)
  return amount ? amount + (isPercentage ? '%' : '৳') : '–'
}
