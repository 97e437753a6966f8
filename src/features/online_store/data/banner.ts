import type { JsonFields } from '../../../common/api/json_fields'
import type { Picture } from '../../../platform/pictures'

/** One banner of the store's home page. */
export interface Banner extends Partial<ReturnType<typeof readBanner>> {
  /** The picture that was picked for it, until it has been saved. */
  picked?: BannerPicture
}

export const readBanner = (fields: JsonFields) => ({
  /** None until it has been saved for the first time. */
  id: fields.int('id'),
  /** The stock picture that it shows, or did before the shop gave its own. */
  bannerId: fields.int('banner_id'),
  imageLink: fields.text('image_link'),
  title: fields.text('title'),
  description: fields.text('description'),
  /** 1 when customers can see it. */
  isPublished: fields.int('is_published'),
})

/** A picture for a banner: one of the stock, or the shop's own. */
export interface BannerPicture extends Partial<StockPicture> {
  image?: Picture
}

export type StockPicture = ReturnType<typeof readStockPicture>

export const readStockPicture = (fields: JsonFields) => ({
  id: fields.int('id'),
  imageLink: fields.text('image_link'),
})
