import type { JsonFields } from '../../../../common/api/json_fields'
import { mapInSlices } from '../../../../common/api/map_in_slices'
import { type Products, readProducts } from './products'

export interface ProductListResponse {
  message?: string
  data?: ProductData
}

/** The whole catalogue, or what has changed in it since the time that was asked for. */
export interface ProductData {
  totalProducts?: number
  totalProductsWithVariation?: number
  /** The totals are texts, "null" when the back-end names none. */
  totalBuyingPrice: string
  totalStocks: string
  itemsWithBuyingPrice: string
  products?: Products[]
  deletedProducts?: DeletedProducts[]
}

export interface DeletedProducts {
  id?: number
}

export async function readProductListResponse(fields: JsonFields): Promise<ProductListResponse> {
  return { message: fields.text('message'), data: await fields.object('data', readProductData) }
}

/** The page stays quick meanwhile: there may be thousands of products. */
async function readProductData(fields: JsonFields): Promise<ProductData> {
  const products = fields.list('products', product => product)
  return {
    totalProducts: fields.int('total_products'),
    totalProductsWithVariation: fields.int('total_products_with_variation'),
    totalBuyingPrice: fields.valueText('total_buying_price'),
    totalStocks: fields.valueText('total_stocks'),
    itemsWithBuyingPrice: fields.valueText('items_with_buying_price'),
    products: products && (await mapInSlices(products, readProducts)),
    deletedProducts: fields.list('deleted_products', deleted => ({ id: deleted.int('id') })),
  }
}
