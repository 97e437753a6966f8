import type { JsonFields } from '../../../common/api/json_fields'
import type { Picture } from '../../../platform/pictures'

/** One banner of the store's home page. */
export interface Banner extends Partial<ReturnType<typeof readBanner>> {
  /** The shop's own picture, until it has been saved. */
  image?: Picture
}

export const readBanner = (fields: JsonFields) => ({
  /** None until it has been saved for the first time. */
  id: fields.int('id'),
  /** The stock picture that it shows. */
  bannerId: fields.int('banner_id'),
  imageLink: fields.text('image_link'),
  title: fields.text('title'),
  description: fields.text('description'),
  /** 1 when customers can see it. */
  isPublished: fields.int('is_published'),
})

/** A picture for a banner: one of the stock, or the shop's own. */
export type BannerPicture = StockPicture | { image: Picture }

export type StockPicture = ReturnType<typeof readStockPicture>

export const readStockPicture = (fields: JsonFields) => ({
  id: fields.int('id'),
  imageLink: fields.text('image_link'),
})
