import type { Picture } from '../../../platform/pictures'
import type { DiscountData } from './discount_data'
import type { ChannelData } from './product_detail'
import type { StockData } from './stock_data'
import type { VariationData } from './variation_data'

/** All that the product form submits. Price, discount, stock and weight are those of a product without variations. */
export interface AddProductData {
  name?: string
  unitId?: number
  categoryName?: string
  categoryId?: number
  subCategoryId?: number
  /** 0 when the field was left empty. */
  price?: number
  discount?: DiscountData
  batches?: StockData[]
  description?: string
  wholesalePrice?: number
  warranty?: number
  warrantyUnit?: string
  vatPercentage?: number
  thumbnail?: Picture
  images?: Picture[]
  /** Ids of the pictures that were removed while editing. */
  deletedImages?: number[]
  variations?: VariationData[]
  /** As it was typed. */
  weight?: string
  weightUnit?: string
  /** The online store sells it too. */
  publishOnline?: boolean
  /** The prices of the product being edited; their ids are sent again. */
  channelData?: ChannelData[]
}
