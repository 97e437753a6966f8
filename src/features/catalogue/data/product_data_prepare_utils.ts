import { formOf } from '../../../common/api/form_and_query'
import { type JsonInput, optionalReal, real, toJsonText } from '../../../common/api/json_text'
import type { AddProductData } from './add_product_data'
import type { DiscountData } from './discount_data'
import type { StockData } from './stock_data'
import type { VariationData, VariationDataCombination } from './variation_data'

/** A product as the back-end takes it, whether it is new or changed. */
export class ProductDataPrepareUtils {
  static preparePostDataForNonVariant(product: AddProductData): FormData {
    return formWith(product, [plainSku(product)])
  }

  static preparePostDataForVariant(product: AddProductData): FormData {
    const skus = (product.variations ?? []).map(variation => combinationSku(variation, product.publishOnline))
    return formWith(product, skus)
  }
}

function formWith(product: AddProductData, skus: JsonInput[]): FormData {
  const { vatPercentage, deletedImages, images = [] } = product
  return formOf({
    name: product.name,
    category_id: product.categoryId,
    sub_category_id: product.subCategoryId,
    description: product.description,
    warranty: product.warranty,
    warranty_unit: product.warrantyUnit,
    vat_percentage: vatPercentage === undefined ? 0 : real(vatPercentage),
    product_details: toJsonText(skus),
    unit_id: product.unitId,
    deleted_images: deletedImages && toJsonText(deletedImages),
    app_thumb: product.thumbnail,
    ...Object.fromEntries(images.map((image, index) => [`images[${index}]`, image])),
  })
}

/** The back-end takes the weight of a product without options as text. */
function plainSku(product: AddProductData): JsonInput {
  const { price, wholesalePrice, discount, channelData = [] } = product
  const prices = {
    price: optionalReal(price),
    wholesale_price: optionalReal(wholesalePrice),
    ...(discount && discountOf(discount)),
  }
  const counter = { channel_id: '1', sku_channel_id: channelData[0]?.skuChannelId, ...prices }
  const online = { sku_channel_id: onlineIdOf(channelData), channel_id: '2', ...prices }
  return {
    combination: null,
    channel_data: product.publishOnline ? [counter, online] : [counter],
    batches: (product.batches ?? []).map(batchOf),
    weight: product.weight,
    weight_unit: product.weightUnit,
  }
}

/** Both channels sell it at the counter's price. */
function combinationSku(variation: VariationData, isOnline: boolean | undefined): JsonInput {
  const { stockData, channelData = [] } = variation
  const [channel] = channelData
  if (!channel) throw new Error('a combination has no price')
  const { price, wholesalePrice, discount, isPercentage, discountDetails, discountEndDate } = channel
  const prices = {
    price: optionalReal(price),
    wholesale_price: optionalReal(wholesalePrice),
    ...(discount !== undefined &&
      discountOf({ amount: discount, isPercentage, details: discountDetails, endDate: discountEndDate })),
  }
  const counter = { channel_id: '1', sku_channel_id: channel.skuChannelId, ...prices }
  const online = { channel_id: '2', sku_channel_id: onlineIdOf(channelData), ...prices }
  return {
    combination: (variation.combination ?? []).map(optionOf),
    ...(stockData && { cost: optionalReal(stockData.buyingPrice) }),
    batches: (variation.batches ?? []).map(batchOf),
    channel_data: isOnline ? [counter, online] : [counter],
    weight: optionalReal(variation.weight),
    weight_unit: variation.weightUnit,
    ...(stockData?.selectedAccount?.accountType !== undefined && {
      accounting_info: withoutGaps(accountingOf(stockData)),
    }),
  }
}

/** Only a product with both prices is known to the online store already. */
function onlineIdOf(channels: readonly { skuChannelId?: number }[]) {
  return channels.length === 2 ? channels[1]!.skuChannelId : undefined
}

function discountOf({ amount, isPercentage, details, endDate }: DiscountData) {
  return {
    discount: optionalReal(amount),
    is_percentage: isPercentage,
    discount_details: details,
    discount_end_date: endDate,
  }
}

function optionOf(option: VariationDataCombination) {
  const [details] = option.optionValueDetails ?? []
  return {
    option_id: option.optionId,
    option_name: option.optionName,
    option_value_id: option.optionValueId,
    option_value_name: option.optionValueName,
    option_value_details: details && { code: details.code, type: details.type },
  }
}

function batchOf(batch: StockData) {
  return {
    id: batch.id,
    serial_no: batch.serial,
    stock: optionalReal(batch.amount),
    cost: optionalReal(batch.buyingPrice),
    accounting_info: accountingOf(batch),
  }
}

function accountingOf({
  selectedAccount,
  supplierID,
  supplierName,
  transactionType,
  amountCleared,
}: StockData) {
  return {
    from_account: selectedAccount?.key,
    supplier_id: supplierID,
    supplier_name: supplierName,
    transaction_type: transactionType,
    amount_cleared: optionalReal(amountCleared),
  }
}

function withoutGaps(fields: Record<string, JsonInput>) {
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null))
}
