import { type JsonFields, JsonKindError } from '../../../common/api/json_fields'
import { readNumber } from '../../../common/formats/amounts'
import { readUnit } from './product'

export type ProductDetail = ReturnType<typeof readProductDetail>
/** One combination of a product's options. A product without options has one SKU, without a combination. */
export type Sku = ReturnType<typeof readSku>
export type SkuPrices = ReturnType<typeof readSkuPrices>
export type Batch = ReturnType<typeof readBatch>
export type GalleryPicture = ReturnType<typeof readGalleryPicture>

/** Reads a product with all its details. */
export const readProductDetail = (fields: JsonFields) => ({
  id: fields.int('id'),
  categoryId: fields.int('category_id'),
  categoryName: fields.text('category_name'),
  subCategoryId: fields.int('sub_category_id'),
  subCategoryName: fields.text('sub_category_name'),
  name: fields.text('name'),
  description: fields.text('description'),
  vatPercentage: required('vat_percentage', numberOf(fields, 'vat_percentage')),
  unit: fields.object('unit', readUnit),
  stock: fields.scalar('stock'),
  appThumb: fields.text('app_thumb'),
  warranty: fields.scalar('warranty'),
  warrantyUnit: fields.text('warranty_unit'),
  variations: fields.list('variations', readSku),
  imageGallery: fields.list('image_gallery', readGalleryPicture),
  webstoreLink: fields.text('webstore_link'),
  isPublished: fields.bool('is_published'),
})

const readSku = (fields: JsonFields) => ({
  skuId: fields.int('sku_id'),
  /** Empty or undefined if the product has no options. */
  combination: fields.list('combination', readOptionValue),
  stock: fields.scalar('stock'),
  batches: fields.list('batches', readBatch),
  purchasePrice: fields.scalar('purchase_price'),
  lastBatchStock: numberOf(fields, 'last_batch_stock'),
  weight: fields.scalar('weight'),
  weightUnit: fields.scalar('weight_unit'),
  channelData: fields.list('channel_data', readSkuPrices),
})

const readOptionValue = (value: JsonFields) => ({
  optionId: value.int('option_id'),
  optionName: value.text('option_name'),
  optionValueId: value.int('option_value_id'),
  optionValueName: value.text('option_value_name'),
})

/** Reads the prices in one sales channel. The counter's prices come first, then those of the online store. */
const readSkuPrices = (fields: JsonFields) => ({
  skuChannelId: fields.int('sku_channel_id'),
  originalPrice: fields.scalar('original_price'),
  discountedPrice: fields.scalar('discounted_price'),
  discount: fields.scalar('discount'),
  /** 1 if `discount` is a percentage. */
  isDiscountPercentage: fields.int('is_discount_percentage'),
  wholesalePrice: fields.scalar('wholesale_price'),
  discountDescription: fields.scalar('discount_details'),
  discountEndDate: fields.scalar('discount_end_date'),
})

const readBatch = (fields: JsonFields) => ({
  id: fields.int('id'),
  serialNo: fields.int('serial_no'),
  stock: fields.scalar('stock'),
  /** The cost of one unit. */
  cost: fields.scalar('cost'),
  accountingInfo: required('accounting_info', fields.object('accounting_info', readAccountingInfo)),
})

/** Reads how a batch was paid. */
const readAccountingInfo = (fields: JsonFields) => ({
  supplierId: fields.text('supplier_id'),
  supplierName: fields.text('supplier_name'),
  fromAccount: fields.text('from_account'),
  /** The part that was paid at once when buying on credit. */
  amountCleared: numberOf(fields, 'amount_cleared') ?? 0,
  transactionType: fields.text('transaction_type'),
})

const readGalleryPicture = (image: JsonFields) => ({
  id: image.int('id'),
  imageLink: image.text('image_link'),
})

/** Reads a number that may have been sent as text. */
function numberOf(fields: JsonFields, key: string): number | undefined {
  const text = fields.scalar(key)
  if (text === undefined) return undefined
  return required(key, readNumber(text))
}

function required<Value>(key: string, value: Value | undefined): Value {
  if (value === undefined) throw new JsonKindError(key, 'what it must be')
  return value
}
