import type { JsonFields } from '../../../common/api/json_fields'

/**
 * A product as the back-end sends it and the phone stores it. Amounts are texts, as received. Fields that no
 * list needs are always undefined. They are still here because the records stored on phones have them.
 */
export class Product {
  id?: number
  subCategoryId?: number
  name?: string
  /** "null" if the back-end sent none. The same is true for all prices below. */
  vatPercentage?: string
  unit?: Unit
  /** The stock of all variations together. */
  stock?: string
  appThumb?: string
  /** One for each SKU. A product without options has one variation, without a combination. */
  variations?: Variation[]
  createdAt?: string
  categoryId?: number
  isPublished?: boolean
}

export class Variation {
  combination?: OptionValue[]
  stock?: string
  channelData?: ChannelData[]
  skuId?: number
}

/** The chosen value of one option, such as "large" for the size. */
export class OptionValue {
  optionId?: number
  optionName?: string
  optionValueId?: number
  optionValueName?: string
}

/** The prices of a variation in one sales channel: 1 is the counter, 2 the online store. */
export class ChannelData {
  skuChannelId?: number
  channelId?: number
  purchasePrice?: string
  originalPrice?: string
  discountedPrice?: string
  discount?: string
  /** "1" if the discount is a percentage. Any other text means taka. */
  isDiscountPercentage?: string
  wholesalePrice?: string
}

export class Unit {
  id?: number
  nameBn?: string
  nameEn?: string
}

export function readProduct(fields: JsonFields): Product {
  const product = new Product()
  product.id = fields.int('id')
  product.subCategoryId = fields.int('sub_category_id')
  product.name = fields.text('name')
  product.vatPercentage = amountOf(fields, 'vat_percentage')
  product.unit = fields.object('unit', readUnit)
  product.stock = fields.scalar('stock')
  product.appThumb = fields.text('app_thumb')
  product.variations = fields.list('variations', readVariation)
  product.createdAt = fields.text('created_at')
  product.categoryId = fields.int('category_id')
  product.isPublished = fields.bool('is_published')
  return product
}

function readVariation(fields: JsonFields): Variation {
  const variation = new Variation()
  variation.combination = fields.list('combination', readOptionValue)
  variation.stock = fields.scalar('stock')
  variation.channelData = fields.list('channel_data', readChannelData)
  variation.skuId = fields.int('sku_id')
  return variation
}

function readOptionValue(fields: JsonFields): OptionValue {
  const value = new OptionValue()
  value.optionValueName = fields.text('option_value_name')
  return value
}

function readChannelData(fields: JsonFields): ChannelData {
  const channel = new ChannelData()
  channel.originalPrice = amountOf(fields, 'original_price')
  channel.discountedPrice = amountOf(fields, 'discounted_price')
  channel.discount = amountOf(fields, 'discount')
  channel.isDiscountPercentage = amountOf(fields, 'is_discount_percentage')
  channel.wholesalePrice = amountOf(fields, 'wholesale_price')
  return channel
}

/** Returns "null" for a missing amount, like all records that are stored on phones. */
function amountOf(fields: JsonFields, key: string): string {
  return fields.scalar(key) ?? 'null'
}

export function readUnit(fields: JsonFields): Unit {
  const unit = new Unit()
  unit.id = fields.int('id')
  unit.nameBn = fields.text('name_bn')
  unit.nameEn = fields.text('name_en')
  return unit
}
