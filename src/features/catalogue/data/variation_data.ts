import type { StockData } from './stock_data'
import type { Details } from './variation_suggestion_response'

/** One combination of option values while a product is being edited. */
export interface VariationData {
  combination?: VariationDataCombination[]
  /** The amount of its first batch. */
  stock?: number
  /** What it cost when it was loaded for editing. */
  cost?: number
  weight?: number
  weightUnit?: string
  /** Its buying price and the way it was paid are sent with the combination. */
  stockData?: StockData
  batches?: StockData[]
  /** The first entry's prices are sent for both channels. */
  channelData?: VariationDataChannelData[]
  /** The owner removed it on its page; the form then drops it. */
  removeRequested: boolean
  /** The options themselves have changed, so the form drops all other combinations. */
  isVariationChanged: boolean
}

export interface VariationDataCombination {
  optionId?: number
  optionName?: string
  optionValueId?: number
  optionValueName?: string
  /** Copied from the suggestion that was picked; only the first is sent. */
  optionValueDetails?: OptionValueDetails[]
}

export type OptionValueDetails = Details

export interface VariationDataChannelData {
  /** None for a combination that is new. */
  skuChannelId?: number
  /** 1 is the counter, 2 the online store. */
  channelId?: number
  price?: number
  wholesalePrice?: number
  /** 1 when `discount` is a percentage. */
  isPercentage?: number
  discount?: number
  discountEndDate?: string
  discountDetails?: string
}
