import type { Picture } from '../../../platform/pictures'
import type { DiscountData } from './discount_data'
import type { EnteredBatch } from './entered_batch'
import type { OptionValueDetails } from './form_choices_repository'

/** All values of the product form. Price, discount, stock and weight belong to a product without options. */
export interface EnteredProduct {
  name?: string
  unitId?: number
  categoryName?: string
  categoryId?: number
  subCategoryId?: number
  /** 0 if the field was left empty. */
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
  /** The ids of the stored pictures that the owner removed. */
  deletedImages?: readonly number[]
  combinations?: readonly EnteredCombination[]
  /** The text as it was typed. */
  weight?: string
  weightUnit?: string
  /** True if the online store sells the product too. */
  publishOnline?: boolean
  /** The stored prices of an edited product, one for each sales channel. Only their ids are sent. */
  channelData?: readonly { skuChannelId?: number | undefined }[]
}

/** One combination of option values, such as red and large. */
export interface EnteredCombination {
  values?: readonly EnteredOptionValue[]
  /** The values stored at the back-end. Undefined for a new combination. */
  storedValues?: readonly EnteredOptionValue[]
  /** The amount of the first batch. In a stored combination that wasn't edited, the whole stock. */
  stock?: number
  weight?: number
  weightUnit?: string
  /** The newest batch of a stored combination. Undefined for a new one. */
  lastBatch?: { amount: number | undefined; buyingPrice: number | undefined }
  batches?: readonly EnteredBatch[]
  /** The prices for each sales channel. Those of the first entry are sent for both channels. */
  channelData?: readonly EnteredPrices[]
}

export interface EnteredOptionValue {
  optionId?: number
  optionName?: string
  optionValueId?: number
  optionValueName?: string
  /** The details of the suggestion that the owner picked, such as a colour's code. */
  details?: OptionValueDetails
}

/** The prices of a combination in one sales channel. */
export interface EnteredPrices {
  /** Undefined for a new combination. */
  skuChannelId?: number
  price?: number
  wholesalePrice?: number
  /** 1 if `discount` is a percentage, 0 if it is in taka. */
  isPercentage?: number
  discount?: number
  discountEndDate?: string
  discountDetails?: string
}
