import { readNumber, shortAmountBn } from '../../../../common/formats/amounts'
import type { Product } from '../../data/product'
import type { ProductDetail } from '../../data/product_detail'

/**
 * Returns the counter's price of a product without options, as received. With `payable`, the price after the
 * discount. Empty if there is none.
 */
export function counterPrice(product: Product, payable: boolean): string {
  const price = firstPrice(product)
  return (payable ? price?.discountedPrice : price?.originalPrice) ?? ''
}

export function productHasDiscount(product: Product): boolean {
  return (readNumber(firstPrice(product)?.discount) ?? 0) > 0
}

export function productHasOriginalPrice(product: Product): boolean {
  return (readNumber(counterPrice(product, false)) ?? 0) !== 0
}

/** Returns true if the product has options. The owner then sells its variations, not the product itself. */
export function productHasOptions(product: Product | ProductDetail): boolean {
  return (product.variations?.[0]?.combination?.length ?? 0) > 0
}

/** Returns "৳ ১,২০০.৫", or only the currency sign if the price isn't a number. */
export function takaText(price: string, format = shortAmountBn): string {
  const value = readNumber(price)
  return `৳ ${value === undefined ? '' : format(value)}`
}

/** Returns the remaining stock, or "∞" if the stock isn't counted. */
export function stockText(stock: string | undefined): string {
  const value = readNumber(stock)
  return value === undefined ? '∞' : shortAmountBn(value)
}

function firstPrice(product: Product) {
  return product.variations?.[0]?.channelData?.[0]
}
