import { readNumber } from '../../../../common/formats/amounts'
import type { Product } from '../../../catalogue/data/product'
import { Cart } from '../../cart/cart'

/** How many whole units of each SKU the cart holds. */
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

/** What stands in the online store can't be sold beyond its stock. Without a stock figure there is no limit. */
export function isSoldOut(
  isPublished: boolean | undefined,
  stock: string | undefined,
  count: number,
): boolean {
  const left = readNumber(stock)
  return isPublished === true && left !== undefined && left <= count
}
