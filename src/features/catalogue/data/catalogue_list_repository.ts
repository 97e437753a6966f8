import { pos } from '../../../common/api/addresses'
import { throwNoData } from '../../../common/api/api_failure'
import { withQuery } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { mapInSlices } from '../../../common/api/map_in_slices'
import { StoredTokenClient } from '../../../common/api/stored_token_client'
import { getAndRead } from './catalogue_reply'
import { readCategory } from './category'
import { readProduct, readUnit, type Unit } from './product'

/** The maximum number of products in one reply. */
const pageSize = 10_000

export type ProductList = Awaited<ReturnType<typeof readProductList>>
export type CategoryList = Partial<ReturnType<typeof readCategoryList>>

/**
 * Requests the lists of the catalogue. Stores nothing: callers merge the replies into the phone's copy. These
 * requests are kept apart from the others because the counter needs only them when it starts.
 */
export class CatalogueListRepository {
  /**
   * Returns all products, or only the changes since `updatedAfter`, a Bangladesh time such as
   * "2024-05-01 09:30:00". Requests a long list page by page.
   */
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

  /** Returns the whole category tree, or only the changes since `updatedAfter`. */
  async getCategories(updatedAfter?: string): Promise<CategoryList> {
    return getAndRead(withQuery(pos`category-tree`, { updated_after: updatedAfter }), readCategoryList)
  }

  /** Throws if the list is empty. */
  async getUnits(): Promise<Unit[]> {
    const units = new JsonFields(await StoredTokenClient.get(pos`units`, false)).list('units', readUnit)
    return units?.length ? units : throwNoData()
  }
}

async function getPage(offset: number, updatedAfter: string | undefined): Promise<ProductList> {
  const query = { offset, limit: pageSize, updated_after: updatedAfter }
  return getAndRead(
    withQuery(pos`products`, query),
    async reply => (await reply.object('data', readProductList)) ?? throwNoData(),
  )
}

/** Reads the products in short steps, since thousands of them would block the page. */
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
