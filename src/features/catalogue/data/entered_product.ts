import type { Picture } from '../../../platform/pictures'
import type { DiscountData } from './discount_data'
import type { EnteredBatch } from './entered_batch'
import type { OptionValueDetails } from './offers_repository'

/** All that the product form saves. Price, discount, stock and weight are those of a product without options. */
export interface EnteredProduct {
  name?: string
  unitId?: number
  categoryName?: string
  categoryId?: number
  subCategoryId?: number
  /** 0 when the field was left empty. */
  price?: number
  discount?: DiscountData
  batches?: readonly EnteredBatch[]
  description?: string
  wholesalePrice?: number
  warranty?: number
  warrantyUnit?: string
  vatPercentage?: number
  thumbnail?: Picture
  images?: readonly Picture[]
  /** Ids of the pictures that were removed while editing. */
  deletedImages?: readonly number[]
  combinations?: readonly EnteredCombination[]
  /** As it was typed. */
  weight?: string
  weightUnit?: string
  /** The online store sells it too. */
  publishOnline?: boolean
  /** The prices of the product being edited; their ids are sent again. */
  channelData?: readonly { skuChannelId?: number | undefined }[]
}

/** One combination of option values: red and large. */
export interface EnteredCombination {
  values?: readonly EnteredOptionValue[]
  /** The values that it has at the back-end; none for a new combination. */
  storedValues?: readonly EnteredOptionValue[]
  /** The amount of its first batch. */
  stock?: number
  weight?: number
  weightUnit?: string
  /** Of a stored combination. */
  lastBatch?: { amount: number | undefined; buyingPrice: number | undefined }
  batches?: readonly EnteredBatch[]
  /** The first entry's prices are sent for both channels. */
  channelData?: readonly EnteredPrices[]
}

export interface EnteredOptionValue {
  optionId?: number
  optionName?: string
  optionValueId?: number
  optionValueName?: string
  /** Copied from the suggestion that was picked. */
  details?: OptionValueDetails
}

/** The prices of a combination in one sales channel. */
export interface EnteredPrices {
  /** None for a combination that is new. */
  skuChannelId?: number
  price?: number
  wholesalePrice?: number
  /** 1 when `discount` is a percentage. */
  isPercentage?: number
  discount?: number
  discountEndDate?: string
  discountDetails?: string
}
