import type { JsonFields } from '../../../common/api/json_fields'
import type { Picture } from '../../../platform/pictures'

/** A banner of the store's home page. */
export interface Banner extends Partial<ReturnType<typeof readBanner>> {
  /** A newly picked picture that isn't saved yet. */
  picked?: BannerPicture
}

export const readBanner = (fields: JsonFields) => ({
  /** Undefined until the banner has been saved. */
  id: fields.int('id'),
  /** The id of the banner's stock picture. Undefined for the shop's own picture. */
  bannerId: fields.int('banner_id'),
  imageLink: fields.text('image_link'),
  title: fields.text('title'),
  description: fields.text('description'),
  /** 1 if customers can see the banner. */
  isPublished: fields.int('is_published'),
})

/** A picture for a banner. A stock picture has an id and a link; the shop's own has `image`. */
export interface BannerPicture extends Partial<StockPicture> {
  image?: Picture
}

export type StockPicture = ReturnType<typeof readStockPicture>

export const readStockPicture = (fields: JsonFields) => ({
  id: fields.int('id'),
  imageLink: fields.text('image_link'),
})
