import { pos } from '../../../common/api/addresses'
import { noData } from '../../../common/api/api_failure'
import { withQuery } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { KeptTokenClient } from '../../../common/api/kept_token_client'
import { mapInSlices } from '../../../common/api/map_in_slices'
import { getRead } from './catalogue_reply'
import { readCategory } from './category'
import { readProduct, readUnit, type Unit } from './product'

/** The most products that one reply holds. */
const pageSize = 10_000

export type ProductList = Awaited<ReturnType<typeof readProductList>>
export type CategoryList = Partial<ReturnType<typeof readCategoryList>>

/**
 * The lists of the catalogue at the back-end. It keeps nothing: whoever asks merges the reply into what the device has.
 * The counter starts with these requests alone.
 */
export class CatalogueListRepository {
  /** All products, or what has changed since a time on the phone's clock. A long list comes in several pages. */
  async getProducts(updatedAfter?: string): Promise<ProductList> {
    const list = await getPage(0, updatedAfter)
    const { products = [], deletedProducts = [], totalProducts = 0 } = list
    if (products.length < pageSize) return list

    const found = new Map(products.map(product => [product.id, product]))
    const deleted = [...deletedProducts]
    let received = products.length
    let isFull = true
    while (isFull && found.size < totalProducts) {
      const next = await getPage(received, updatedAfter)
      const page = next.products ?? []
      const known = found.size
      for (const product of page) found.set(product.id, product)
      deleted.push(...(next.deletedProducts ?? []))
      received += page.length
      isFull = page.length >= pageSize && found.size > known
    }
    return { ...list, products: [...found.values()], deletedProducts: deleted }
  }

  /** The whole category tree, or what has changed in it since a time on the phone's clock. */
  async getCategories(updatedAfter?: string): Promise<CategoryList> {
    return getRead(withQuery(pos`category-tree`, { updated_after: updatedAfter }), readCategoryList)
  }

  /** A list without units fails. */
  async getUnits(): Promise<Unit[]> {
    const units = new JsonFields(await KeptTokenClient.get(pos`units`, false)).list('units', readUnit)
    return units?.length ? units : noData()
  }
}

async function getPage(offset: number, updatedAfter: string | undefined): Promise<ProductList> {
  const query = { offset, limit: pageSize, updated_after: updatedAfter }
  return getRead(
    withQuery(pos`products`, query),
    async reply => (await reply.object('data', readProductList)) ?? noData(),
  )
}

/** The page stays quick meanwhile: there may be thousands of products. */
async function readProductList(fields: JsonFields) {
  const products = fields.list('products', product => product)
  return {
    totalProducts: fields.int('total_products'),
    totalProductsWithVariation: fields.int('total_products_with_variation'),
    totalBuyingPrice: fields.scalar('total_buying_price'),
    totalStocks: fields.scalar('total_stocks'),
    itemsWithBuyingPrice: fields.scalar('items_with_buying_price'),
    products: products && (await mapInSlices(products, readProduct)),
    deletedProducts: fields.list('deleted_products', readId),
  }
}

const readCategoryList = (fields: JsonFields) => ({
  categories: fields.list('categories', readCategory),
  deletedCategories: fields.list('deleted_categories', readId),
})

const readId = (deleted: JsonFields) => ({ id: deleted.int('id') })
