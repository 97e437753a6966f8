import Big from 'big.js'
import { readNumber } from '../../../common/formats/amounts'
import { percentOf } from '../../../common/formats/decimals'
import type { Product } from '../../catalogue/data/product'
import { SaleLine } from './sale_line'

/**
 * Creates the cart line of a product's first SKU, without a quantity. Calculates the discounted price instead
 * of using the catalogue's. Throws if there is no SKU or no price.
 */
export function lineOfProduct(product: Product): SaleLine {
  const sku = product.variations?.[0]
  const channel = sku?.channelData?.[0]
  const price = readNumber(channel?.originalPrice)
  if (price === undefined) throw new Error(`"${product.name}" has no price`)
  const isPercentage = channel?.isDiscountPercentage === '1'
  const discount = readNumber(channel?.discount) ?? 0
  const discountAmount = isPercentage ? percentOf(price, discount) : new Big(discount)

  const line = new SaleLine()
  line.id = product.id
  line.skuId = sku?.skuId?.toString()
  line.productName = product.name ?? 'No Name'
  line.productImage = product.appThumb
  line.originalPrice = price
  line.discountPercentage = isPercentage ? 1 : 0
  line.discountAmount = discountAmount.toNumber()
  line.discountedPrice = new Big(price).minus(discountAmount).toNumber()
  line.wholeSalePrice = readNumber(channel?.wholesalePrice) || undefined
  line.vatPercentage = readNumber(product.vatPercentage) ?? 0
  line.maxQuantity = 1000
  line.variationNameList = variationNamesOf(product)
  return line
}

/** Returns the options of all SKUs. To sell one of them, the caller passes a product with this SKU only. */
function variationNamesOf({ variations }: Product): string[] {
  const options = variations?.flatMap(({ combination }) => combination ?? []) ?? []
  return options.flatMap(({ optionValueName }) => optionValueName ?? [])
}
