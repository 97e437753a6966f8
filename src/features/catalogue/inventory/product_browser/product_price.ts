import { readNumber, shortAmountBn } from '../../../../common/formats/amounts'
import type { Product } from '../../data/product'
import type { ProductDetail } from '../../data/product_detail'

/** The counter's price of a product without options, as it was received; empty when it has none. */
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

/** A product with options is sold by its variations. */
export function productHasOptions(product: Product | ProductDetail): boolean {
  return (product.variations?.[0]?.combination?.length ?? 0) > 0
}

/** "৳ ১,২০০.৫", and the sign alone for a price that is no number. */
export function takaText(price: string, format = shortAmountBn): string {
  const value = readNumber(price)
  return `৳ ${value === undefined ? '' : format(value)}`
}

/** What is left of a product; "∞" when nobody counts it. */
export function stockText(stock: string | undefined): string {
  const value = readNumber(stock)
  return value === undefined ? '∞' : shortAmountBn(value)
}

function firstPrice(product: Product) {
  return product.variations?.[0]?.channelData?.[0]
}
