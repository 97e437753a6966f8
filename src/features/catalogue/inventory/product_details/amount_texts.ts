/** "৳ 72"; "–" for a price that isn't set. */
export function moneyText(price: string | undefined): string {
  return price ? `৳ ${price}` : '–'
}

/** "250 কেজি"; "∞" for what nobody counts. */
export function countText(stock: string | undefined, unit = ''): string {
  return `${stock ?? '∞'} ${unit}`
}

/** "10%" or "10৳"; "–" for none. */
export function discountText(amount: string | undefined, isPercentage: boolean): string {
  return amount ? amount + (isPercentage ? '%' : '৳') : '–'
}
