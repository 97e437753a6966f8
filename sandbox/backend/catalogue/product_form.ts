/*
 * Turns the fields and files of a request into a checked ProductForm, which Catalogue then stores.
 * The simple fields are read directly, while the SKUs arrive as one JSON text that is read level
 * by level: SKUs, then their options, prices and batches. Numbers pass through one helper that
 * gives null for a missing value and refuses a wrong one, so each caller decides what missing
 * means. The readers of amounts and of accounting also serve the request that adds stock.
 */
import { JsonFields } from '../../../src/common/api/json_fields.ts'
import { type ApiRequest, fileOf, textOf } from '../api_request.ts'
import { orRefuse, refuse } from '../refuse.ts'
import type { Accounting, ProductDescription } from './product.ts'

/** A product from the owner's form, after validation. */
export interface ProductForm extends ProductDescription {
  /**
   * Has at least one SKU, and each has the counter's price first. Catalogue relies on this when it
   * reads `skus[0]!.channels[0]!`.
   */
  skus: SkuForm[]
  /**
   * Ids of gallery pictures to remove. Catalogue removes them before it adds the new `images`.
   */
  deletedImages: number[]
  /**
   * Undefined if no new picture is sent, in which case the product keeps its former one.
   */
  thumb: File | undefined
  images: File[]
}

export interface SkuForm {
  /**
   * Empty for a product without options, which Catalogue stores as null.
   */
  combination: OptionPairForm[]
  /**
   * More than one price in the first SKU makes the product published.
   */
  channels: ChannelForm[]
  /**
   * Empty if the stock isn't counted.
   */
  batches: BatchForm[]
  weight: number | null
  weightUnit: string | null
}

export interface OptionPairForm {
  optionName: string
  valueName: string
  /**
   * Used only when the value is new to the shop. A known value keeps the details it has.
   */
  details: { code: string; type: string } | null
}

export interface ChannelForm {
  /**
   * Undefined for a new price. The ids of existing prices also tell Catalogue which SKU this is,
   * so a SKU sent without them gets a new id.
   */
  id: number | undefined
  channelId: number
  price: number
  wholesalePrice: number | null
  discount: number
  isPercentage: number
  discountDetails: string | null
  discountEndDate: string | null
}

export interface BatchForm {
  /**
   * Undefined for a new batch, which Catalogue gives an id and reports through `onBought`.
   */
  id: number | undefined
  stock: number
  cost: number
  accounting: Accounting
}

export function readProductForm(call: ApiRequest): ProductForm {
  const text = (name: string) => textOf(call, name) ?? null
  const whole = (name: string) => number(text(name), name, Number.isInteger)
  // Name, category and SKUs are required. A missing VAT counts as 0, but a missing sub-category,
  // warranty or unit stays null. Gallery pictures are the files named `images[0]`, `images[1]` and
  // so on.
  return {
    name: text('name')?.trim() || refuse('The name field is required.'),
    categoryId: whole('category_id') ?? refuse('The category id field is required.'),
    subCategoryId: whole('sub_category_id'),
    description: text('description'),
    warranty: whole('warranty'),
    warrantyUnit: text('warranty_unit'),
    vat: number(text('vat_percentage'), 'vat_percentage', vat => vat >= 0 && vat <= 100) ?? 0,
    unitId: whole('unit_id'),
    skus: readSkus(text('product_details')),
    deletedImages: readIds(text('deleted_images')),
    thumb: fileOf(call, 'app_thumb'),
    images: call.files.filter(([name]) => /^images\[\d+\]$/.test(name)).map(([, file]) => file),
  }
}

/** Reads how a batch was paid. One request sends this as JSON text, the others as an object. */
export function readAccounting(fields: JsonFields): Accounting {
  const transaction_type = fields.text('transaction_type') ?? null
  if (transaction_type !== null && !['paid', 'due'].includes(transaction_type)) {
    refuse('The selected transaction type is invalid.')
  }
  return {
    supplier_id: fields.text('supplier_id') ?? null,
    supplier_name: fields.text('supplier_name') ?? null,
    from_account: fields.text('from_account') ?? null,
    amount_cleared: notNegative(fields, 'amount_cleared'),
    transaction_type,
  }
}

/**
 * Returns null for a missing amount, and the callers choose its meaning: a cost or discount
 * becomes 0, a price is refused, and a weight stays null.
 */
export function notNegative(fields: JsonFields, key: string): number | null {
  return number(fields.amount(key) ?? null, key, value => value >= 0)
}

function readSkus(json: string | null): SkuForm[] {
  // JsonFields reads a list by its key, so the parsed array is wrapped in an object first.
  const skus = orRefuse(() =>
    new JsonFields({ product_details: JSON.parse(json ?? '[]') }).list('product_details', readSku),
  )
  // A missing field was read as an empty list, so this one check refuses both.
  return skus?.length ? skus : refuse('The product details field is required.')
}

function readSku(fields: JsonFields): SkuForm {
  const channels = fields.list('channel_data', readChannel) ?? []
  // The order matters, because Catalogue takes the first price as the counter's and copies it when
  // a product is published. An empty list fails here too.
  if (channels[0]?.channelId !== 1) refuse('The price at the counter is required.')
  const batches = fields.list('batches', readBatch) ?? []
  return {
    combination: fields.list('combination', readOptionPair) ?? [],
    channels,
    batches: batches.filter(batch => batch !== undefined),
    weight: notNegative(fields, 'weight'),
    weightUnit: fields.text('weight_unit') ?? null,
  }
}

function readOptionPair(fields: JsonFields): OptionPairForm {
  return {
    optionName: fields.text('option_name') || refuse('The option name field is required.'),
    valueName: fields.text('option_value_name') || refuse('The option value name field is required.'),
    details:
      fields.object('option_value_details', details => ({
        code: details.text('code') ?? '',
        type: details.text('type') ?? '',
      })) ?? null,
  }
}

function readChannel(fields: JsonFields): ChannelForm {
  // A missing channel becomes NaN, which the next check refuses.
  const channelId = Number(fields.text('channel_id'))
  if (![1, 2].includes(channelId)) refuse('The selected channel id is invalid.')
  const price = notNegative(fields, 'price') ?? refuse('The price field is required.')
  const discount = notNegative(fields, 'discount') ?? 0
  const isPercentage = fields.int('is_percentage') ?? 0
  // Keeps the discounted price from falling below 0. A discount of 500 on a price of 450 is
  // refused, as is one of 120 percent, while a discount equal to the price passes.
  if (discount > (isPercentage ? 100 : price)) refuse('The discount may not be greater than the price.')
  return {
    id: fields.int('sku_channel_id'),
    channelId,
    price,
    wholesalePrice: notNegative(fields, 'wholesale_price'),
    discount,
    isPercentage,
    discountDetails: fields.text('discount_details') ?? null,
    discountEndDate: fields.text('discount_end_date') || null,
  }
}

/** Returns undefined for a batch without a quantity, which means that the stock isn't counted. */
function readBatch(fields: JsonFields): BatchForm | undefined {
  const stock = notNegative(fields, 'stock')
  // Only a missing quantity drops the batch. A stock of 0 is kept, so the SKU counts as sold out
  // rather than uncounted.
  if (stock === null) return undefined
  return {
    id: fields.int('id'),
    stock,
    cost: notNegative(fields, 'cost') ?? 0,
    accounting: fields.object('accounting_info', readAccounting) ?? readAccounting(new JsonFields({})),
  }
}

function readIds(json: string | null): number[] {
  const ids: unknown = orRefuse(() => JSON.parse(json ?? '[]'))
  // An empty list passes, but ids sent as texts, such as `["5"]`, are refused.
  return Array.isArray(ids) && ids.every(Number.isInteger) ? ids : refuse('The deleted images must be ids.')
}

function number(text: string | null, name: string, isRight: (value: number) => boolean): number | null {
  if (text === null || text === '') return null
  const value = Number(text)
  // Refuses NaN and infinite values before the caller's own test. For `sub_category_id` the
  // message reads "The sub category id is invalid."
  return Number.isFinite(value) && isRight(value)
    ? value
    : refuse(`The ${name.replaceAll('_', ' ')} is invalid.`)
}
