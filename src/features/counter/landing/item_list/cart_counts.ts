import { readNumber } from '../../../../common/formats/amounts'
import type { Product } from '../../../catalogue/data/product'
import { Cart } from '../../cart/cart'

/** Whole units in the cart by SKU id, without quick sales. */
export type CartCounts = ReadonlyMap<string | undefined, number>

export function countCart(): CartCounts {
  const counts = new Map<string | undefined, number>()
  for (const { isFromQuickSell, skuId, quantity } of Cart.current.products ?? []) {
    if (!isFromQuickSell) counts.set(skuId, (counts.get(skuId) ?? 0) + Math.trunc(quantity ?? 0))
  }
  return counts
}

export function countOf({ variations = [] }: Product, counts: CartCounts): number {
  return variations.reduce((sum, { skuId }) => sum + (counts.get(String(skuId)) ?? 0), 0)
}

/** Returns true if `count` uses up the known stock. Products outside the online store are never sold out. */
export function isSoldOut(
  isPublished: boolean | undefined,
  stock: string | undefined,
  count: number,
): boolean {
  const left = readNumber(stock)
  return isPublished === true && left !== undefined && left <= count
}
