import Big from 'big.js'
import { readNumber } from '../../../common/formats/amounts'
import { percentOf } from '../../../common/formats/decimals'
import { SaleLine } from './sale_line'
import type { Sku } from './sku'

/** Returns the current price of one unit, or 0 if the product has none. The discount is in taka. */
export function priceOfSku({ channel_data }: Sku) {
  const channel = channel_data?.[0]
  const originalPrice = readNumber(channel?.original_price) ?? 0
  const discount = readNumber(channel?.discount) ?? 0
  const isPercentage = readNumber(channel?.is_discount_percentage) === 1
  return {
    originalPrice,
    discountAmount: isPercentage ? percentOf(originalPrice, discount).toNumber() : discount,
    wholeSalePrice: readNumber(channel?.wholesale_price) || undefined,
  }
}

/** Creates a line for an additional unit at the current price. The ordered units keep the old price. */
export function lineOfSku(sku: Sku, orderSkuId: string): SaleLine {
  const price = priceOfSku(sku)
  return Object.assign(new SaleLine(), {
    ...price,
    discountedPrice: new Big(price.originalPrice).minus(price.discountAmount).toNumber(),
    id: sku.product_id,
    skuId: sku.id?.toString(),
    orderSkuId,
    productName: sku.product_name,
    productImage: sku.app_thumb,
    vatPercentage: readNumber(sku.vat_percentage) ?? 0,
    variationNameList: sku.combination?.flatMap(({ option_value_name }) => option_value_name ?? []) ?? [],
    quantity: 1,
    maxQuantity: readNumber(sku.stock),
  })
}
