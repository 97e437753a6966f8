import { formOf } from '../../../common/api/form_and_query'
import { type JsonInput, optionalReal, real, toJsonText } from '../../../common/api/json_text'
import { counterChannel, onlineStoreChannel } from '../../../common/formats/sales_channels'
import type { DiscountData } from './discount_data'
import type { EnteredBatch } from './entered_batch'
import type { EnteredCombination, EnteredOptionValue, EnteredProduct } from './entered_product'

/** Builds the form that adds or changes a product. */
export function productFormData(product: EnteredProduct): FormData {
  const { combinations = [], vatPercentage, deletedImages, images = [] } = product
  const skus =
    combinations.length > 0
      ? combinations.map(combination => combinationSku(combination, product.publishOnline))
      : [plainSku(product)]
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

/** Builds the single SKU of a product without options. The back-end expects its weight as text. */
function plainSku(product: EnteredProduct): JsonInput {
  const { price, wholesalePrice, discount, channelData = [] } = product
  const prices = {
    price: optionalReal(price),
    wholesale_price: optionalReal(wholesalePrice),
    ...(discount && discountOf(discount)),
  }
  const counter = { channel_id: counterChannel, sku_channel_id: channelData[0]?.skuChannelId, ...prices }
  const online = { sku_channel_id: onlineIdOf(channelData), channel_id: onlineStoreChannel, ...prices }
  return {
    combination: null,
    channel_data: product.publishOnline ? [counter, online] : [counter],
    batches: (product.batches ?? []).map(batchOf),
    weight: product.weight,
    weight_unit: product.weightUnit,
  }
}

/** Builds the SKU of a combination. Both sales channels get the counter's price. */
function combinationSku(combination: EnteredCombination, isOnline: boolean | undefined): JsonInput {
  const { lastBatch, channelData = [] } = combination
  const [channel] = channelData
  if (!channel) throw new Error('a combination has no price')
  const { price, wholesalePrice, discount, isPercentage, discountDetails, discountEndDate } = channel
  const prices = {
    price: optionalReal(price),
    wholesale_price: optionalReal(wholesalePrice),
    ...(discount !== undefined &&
      discountOf({ amount: discount, isPercentage, details: discountDetails, endDate: discountEndDate })),
  }
  const counter = { channel_id: counterChannel, sku_channel_id: channel.skuChannelId, ...prices }
  const online = { channel_id: onlineStoreChannel, sku_channel_id: onlineIdOf(channelData), ...prices }
  return {
    combination: (combination.values ?? []).map(optionValueOf),
    ...(lastBatch && { cost: optionalReal(lastBatch.buyingPrice) }),
    batches: (combination.batches ?? []).map(batchOf),
    channel_data: isOnline ? [counter, online] : [counter],
    weight: optionalReal(combination.weight),
    weight_unit: combination.weightUnit,
  }
}

/** Returns the id of the online store's price. Undefined unless the product has prices for both channels. */
function onlineIdOf(channels: readonly { skuChannelId?: number | undefined }[]) {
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

function optionValueOf(value: EnteredOptionValue) {
  return {
    option_id: value.optionId,
    option_name: value.optionName,
    option_value_id: value.optionValueId,
    option_value_name: value.optionValueName,
    option_value_details: value.details && { code: value.details.code, type: value.details.type },
  }
}

function batchOf(batch: EnteredBatch) {
  return {
    id: batch.id,
    serial_no: batch.serial,
    stock: optionalReal(batch.amount),
    cost: optionalReal(batch.buyingPrice),
    accounting_info: {
      from_account: batch.selectedAccount?.key,
      supplier_id: batch.supplierID,
      supplier_name: batch.supplierName,
      transaction_type: batch.transactionType,
      amount_cleared: optionalReal(batch.amountCleared),
    },
  }
}
