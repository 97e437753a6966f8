/** Returns "৳ 72", or "–" if there is no price. */
export function moneyText(price: string | undefined): string {
  return price ? `৳ ${price}` : '–'
}

/** Returns "250 কেজি", or "∞" if the stock isn't counted. */
export function countText(stock: string | undefined, unit = ''): string {
  return `${stock ?? '∞'} ${unit}`
}

/** Returns "10%" or "10৳", or "–" if there is no discount. */
export function discountText(amount: string | undefined, isPercentage: boolean): string {
  return amount ? amount + (isPercentage ? '%' : '৳') : '–'
}
