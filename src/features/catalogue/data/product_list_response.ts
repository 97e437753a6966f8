import type { JsonFields } from '../../../common/api/json_fields'
import { mapInSlices } from '../../../common/api/map_in_slices'
import { readProduct } from './product'

export type ProductListResponse = Partial<Awaited<ReturnType<typeof readProductListResponse>>>
export type ProductData = Awaited<ReturnType<typeof readProductData>>

export const readProductListResponse = async (fields: JsonFields) => ({
  message: fields.text('message'),
  data: await fields.object('data', readProductData),
})

/**
 * The whole catalogue, or what has changed in it since the time that was asked for. The page stays quick meanwhile:
 * there may be thousands of products. The totals are texts, "null" when the back-end names none.
 */
async function readProductData(fields: JsonFields) {
  const products = fields.list('products', product => product)
  return {
    totalProducts: fields.int('total_products'),
    totalProductsWithVariation: fields.int('total_products_with_variation'),
    totalBuyingPrice: fields.valueText('total_buying_price'),
    totalStocks: fields.valueText('total_stocks'),
    itemsWithBuyingPrice: fields.valueText('items_with_buying_price'),
    products: products && (await mapInSlices(products, readProduct)),
    deletedProducts: fields.list('deleted_products', deleted => ({ id: deleted.int('id') })),
  }
}
