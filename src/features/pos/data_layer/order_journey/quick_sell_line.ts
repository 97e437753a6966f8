import { PosOrderProduct } from './pos_order_product'

/** What the quick-sell pad shows at the moment. */
export interface QuickSellModel {
  name?: string
  price: number
  vatPercentage: number
}

/** The id must belong to no other line of the cart. */
export function generateQuickSellModel(entry: QuickSellModel, id: number): PosOrderProduct {
  const line = new PosOrderProduct()
  line.id = id
  line.skuId = String(id)
  line.productName = entry.name || 'আইটেম'
  line.originalPrice = entry.price
  line.discountedPrice = entry.price
  line.wholeSalePrice = entry.price
  line.vatPercentage = entry.vatPercentage
  line.quantity = 1
  line.maxQuantity = 1000
  line.isFromQuickSell = true
  line.variationNameList = []
  return line
}

/** 90001 to 100000, drawn again until no line of the cart has it. */
export function freeQuickSellId(lines: readonly PosOrderProduct[]): number {
  const taken = new Set(lines.flatMap(({ id, skuId }) => [id, Number(skuId)]))
  let id: number
  do id = 100000 - Math.floor(Math.random() * 10000)
  while (taken.has(id))
  return id
}
