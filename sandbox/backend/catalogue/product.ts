/** What the owner enters about a product. Missing values are null, as in JSON. */
export interface ProductDescription {
  name: string
  categoryId: number
  subCategoryId: number | null
  description: string | null
  warranty: number | null
  warrantyUnit: string | null
  vat: number
  unitId: number | null
}

export interface Product extends ProductDescription {
  id: number
  thumb: string | null
  images: { id: number; image_link: string }[]
  isPublished: boolean
  skus: Sku[]
  logs: ProductLog[]
  createdAt: number
  changedAt: number
}

/** One combination of a product's options, or the product itself if it has no options. */
export interface Sku {
  id: number
  combination: OptionPair[] | null
  /** Empty if the shop doesn't count this stock. */
  batches: Batch[]
  channels: Channel[]
  weight: number | null
  weightUnit: string | null
}

export interface OptionPair {
  option_id: number
  option_name: string
  option_value_id: number
  option_value_name: string
}

export interface Batch {
  id: number
  stock: number
  cost: number
  accounting: Accounting
}

export interface Accounting {
  supplier_id: string | null
  supplier_name: string | null
  from_account: string | null
  amount_cleared: number | null
  transaction_type: string | null
}

/** The prices in one sales channel: 1 is the counter, 2 the online store. */
export interface Channel {
  id: number
  channelId: number
  price: number
  wholesalePrice: number | null
  discount: number
  isPercentage: number
  discountDetails: string | null
  discountEndDate: string | null
}

export interface ProductLog {
  type: keyof typeof logNames
  text: string
  at: number
}

export const logNames = {
  create: { bn: 'নতুন পণ্য', en: 'New product' },
  update: { bn: 'তথ্য পরিবর্তন', en: 'Changed' },
  price: { bn: 'মূল্য পরিবর্তন', en: 'Price changed' },
  stock: { bn: 'স্টক যোগ', en: 'Stock added' },
  publish: { bn: 'পাবলিশ', en: 'Published' },
}

/** Returns null if the shop doesn't count this stock. */
export function stockOf(sku: Sku): number | null {
  return sku.batches.length === 0 ? null : sum(sku.batches.map(batch => batch.stock))
}

export function totalStockOf(product: Product): number | null {
  const counted = product.skus.map(stockOf).filter(stock => stock !== null)
  return counted.length === 0 ? null : sum(counted)
}

export function discountedPrice(channel: Channel): number {
  const discount = channel.isPercentage ? (channel.price * channel.discount) / 100 : channel.discount
  return toPaisa(channel.price - discount)
}

export const sum = (numbers: number[]) => toPaisa(numbers.reduce((total, number) => total + number, 0))

const toPaisa = (amount: number) => Math.round(amount * 100) / 100
