import { type ApiRequest, fileOf, textOf } from '../api_request.ts'
import { storePicture, tileAddress } from '../pictures.ts'
import { notFound, refuseByCode } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import type { Shop } from '../shop.ts'

/** A banner of the online store's home page. */
export interface BannerRecord {
  id: number
  /** The id of the stock picture that the banner shows. Null for the shop's own picture. */
  banner_id: number | null
  image_link: string
  title: string | null
  description: string | null
  is_published: 0 | 1
}

const most = 5

const stock = ['A', 'B', 'C', 'D'].map((letter, index) => ({
  id: index + 1,
  image_link: tileAddress(letter, 1920, 560),
}))

export function firstBanners(): BannerRecord[] {
  const { id, image_link } = stock[0]!
  return [{ id: 31, banner_id: id, image_link, title: null, description: null, is_published: 1 }]
}

export const webstoreBanners: Routes = {
  'GET pos/v1/webstore/banners': (_, { banners }) => ({ message: 'Successful', banners }),

  'GET pos/v1/webstore/banner-list': () => ({ message: 'Successful', data: stock }),

  'POST pos/v1/webstore/store-banner': (call, shop) => {
    if (shop.banners.length >= most) refuseByCode(`The store may not have more than ${most} banners.`)
    shop.banners.push(bannerOf(call, shop, { id: shop.catalogue.newId() }))
    return { code: 200, message: 'Successful' }
  },

  'POST pos/v1/webstore/banners/:id': (call, shop) => {
    const place = shop.banners.findIndex(banner => String(banner.id) === call.params.id)
    const former = shop.banners[place] ?? notFound('Banner')
    shop.banners[place] = bannerOf(call, shop, former)
    return { code: 200, message: 'Successful' }
  },
}

/**
 * Returns a banner with the changes that are sent. If `is_published` isn't sent, the banner is no longer
 * published. An uploaded picture takes precedence over a stock picture.
 */
function bannerOf(call: ApiRequest, { pictures }: Shop, former: { id: number } & Partial<BannerRecord>) {
  const file = fileOf(call, 'image')
  const stockId = textOf(call, 'banner_id')
  const chosen = stock.find(({ id }) => String(id) === stockId)
  if (stockId !== undefined && !chosen) refuseByCode('The selected banner id is invalid.')
  const image = file?.size ? storePicture(pictures, file) : (chosen?.image_link ?? former.image_link)
  return {
    id: former.id,
    banner_id: file?.size ? null : (chosen?.id ?? former.banner_id ?? null),
    image_link: image ?? refuseByCode('The image field is required.'),
    title: textOf(call, 'title') ?? former.title ?? null,
    description: textOf(call, 'description') ?? former.description ?? null,
    is_published: textOf(call, 'is_published') === '1' ? 1 : 0,
  } satisfies BannerRecord
}
