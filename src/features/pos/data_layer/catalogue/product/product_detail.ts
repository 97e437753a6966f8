import { type JsonFields, JsonKindError } from '../../../../../common/api/json_fields'
import { StringExtension } from '../../../../../common/formats/all_extension'
import { type Combination, readCombination, readUnit, type Unit } from '../products'

export interface ProductDetailsResponse {
  message?: string
  product?: ProductDetail
}

/**
 * One product in full. Amounts that are texts hold "null" when the back-end names none. `Variations` and
 * `ChannelData` know more than their namesakes in the list of products.
 */
export interface ProductDetail {
  id?: number
  categoryId?: number
  categoryName?: string
  subCategoryId?: number
  subCategoryName?: string
  collectionId?: string
  name?: string
  description?: string
  vatPercentage: number
  unit?: Unit
  stock: string
  appThumb?: string
  warranty: string
  warrantyUnit?: string
  variations?: Variations[]
  createdAt?: string
  imageGallery?: Gallery[]
  webstoreLink?: string
  isPublished?: boolean
}

export interface Variations {
  skuId?: number
  /** None when the product has no options. */
  combination?: Combination[]
  stock: string
  batches?: Batches[]
  purchasePrice: string
  lastBatchStock?: number
  weight: string
  weightUnit: string
  channelData?: ChannelData[]
  accountingInfo?: AccountingInfo
}

export interface ChannelData {
  skuChannelId?: number
  /** 1 is the counter, 2 the online store. */
  channelId?: number
  purchasePrice: string
  originalPrice: string
  discountedPrice: string
  discount: string
  /** 1 when `discount` is a percentage. */
  isDiscountPercentage?: number
  wholesalePrice: string
  discountDescription: string
  discountEndDate: string
}

export interface Batches {
  id?: number
  serialNo?: number
  stock: string
  /** For one unit. */
  cost: string
  accountingInfo: AccountingInfo
}

/** How a batch was paid. */
export interface AccountingInfo {
  supplierId?: string
  supplierName?: string
  fromAccount?: string
  /** What was paid at once of a purchase on credit. */
  amountCleared: number
  transactionType?: string
}

export interface Gallery {
  id?: number
  imageLink?: string
}

export function readProductDetailsResponse(fields: JsonFields): ProductDetailsResponse {
  return { message: fields.text('message'), product: fields.object('product', readProductDetail) }
}

function readProductDetail(fields: JsonFields): ProductDetail {
  return {
    id: fields.int('id'),
    categoryId: fields.int('category_id'),
    categoryName: fields.text('category_name'),
    subCategoryId: fields.int('sub_category_id'),
    subCategoryName: fields.text('sub_category_name'),
    collectionId: fields.text('collection_id'),
    name: fields.text('name'),
    description: fields.text('description'),
    vatPercentage: required('vat_percentage', numberOf(fields, 'vat_percentage')),
    unit: fields.object('unit', readUnit),
    stock: fields.valueText('stock'),
    appThumb: fields.text('app_thumb'),
    warranty: fields.valueText('warranty'),
    warrantyUnit: fields.text('warranty_unit'),
    variations: fields.list('variations', readVariations),
    createdAt: fields.text('created_at'),
    imageGallery: fields.list('image_gallery', image => ({
      id: image.int('id'),
      imageLink: image.text('image_link'),
    })),
    webstoreLink: fields.text('webstore_link'),
    isPublished: fields.bool('is_published'),
  }
}

function readVariations(fields: JsonFields): Variations {
  return {
    skuId: fields.int('sku_id'),
    combination: fields.list('combination', readCombination),
    stock: fields.valueText('stock'),
    batches: fields.list('batches', readBatches),
    purchasePrice: fields.valueText('purchase_price'),
    lastBatchStock: numberOf(fields, 'last_batch_stock'),
    weight: fields.valueText('weight'),
    weightUnit: fields.valueText('weight_unit'),
    channelData: fields.list('channel_data', readChannelData),
    accountingInfo: fields.object('accounting_info', readAccountingInfo),
  }
}

function readChannelData(fields: JsonFields): ChannelData {
  return {
    skuChannelId: fields.int('sku_channel_id'),
    channelId: fields.int('channel_id'),
    purchasePrice: fields.valueText('purchase_price'),
    originalPrice: fields.valueText('original_price'),
    discountedPrice: fields.valueText('discounted_price'),
    discount: fields.valueText('discount'),
    isDiscountPercentage: fields.int('is_discount_percentage'),
    wholesalePrice: fields.valueText('wholesale_price'),
    discountDescription: fields.valueText('discount_details'),
    discountEndDate: fields.valueText('discount_end_date'),
  }
}

function readBatches(fields: JsonFields): Batches {
  return {
    id: fields.int('id'),
    serialNo: fields.int('serial_no'),
    stock: fields.valueText('stock'),
    cost: fields.valueText('cost'),
    accountingInfo: required('accounting_info', fields.object('accounting_info', readAccountingInfo)),
  }
}

function readAccountingInfo(fields: JsonFields): AccountingInfo {
  return {
    supplierId: fields.text('supplier_id'),
    supplierName: fields.text('supplier_name'),
    fromAccount: fields.text('from_account'),
    amountCleared: numberOf(fields, 'amount_cleared') ?? 0,
    transactionType: fields.text('transaction_type'),
  }
}

/** A number, also one that arrives as text. */
function numberOf(fields: JsonFields, key: string): number | undefined {
  const text = fields.scalar(key)
  if (text === undefined) return undefined
  return required(key, StringExtension.toDouble(text))
}

function required<Value>(key: string, value: Value | undefined): Value {
  if (value === undefined) throw new JsonKindError(key, 'what it must be')
  return value
}
