import { pos } from '../../../common/api/addresses'
import { ApiFailure } from '../../../common/api/api_failure'
import { withQuery } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { KeptTokenClient } from '../../../common/api/kept_token_client'
import { Constants } from '../../../common/formats/constants'
import { getRead, notEmpty } from './catalogue_reply'
import { type CategoryList, readCategoryList } from './category_list'
import { readUnit, type Unit } from './product'
import { type ProductListResponse, readProductListResponse } from './product_list_response'

/** The most products that one reply holds. */
const pageSize = 10_000

/**
 * The lists of the catalogue at the back-end. It keeps nothing: whoever asks merges the reply into what the device has.
 * The counter starts with these requests alone.
 */
export class CatalogueListRepository {
  /** All products, or what has changed since a time on the phone's clock. A long list comes in several pages. */
  async getStockListNew(updatedAfter?: string): Promise<ProductListResponse> {
    const response = await getProducts(0, updatedAfter)
    const { products = [], deletedProducts = [], totalProducts = 0 } = response.data
    if (products.length < pageSize) return response

    const found = new Map(products.map(product => [product.id, product]))
    const deleted = [...deletedProducts]
    let received = products.length
    let isFull = true
    while (isFull && found.size < totalProducts) {
      const { data } = await getProducts(received, updatedAfter)
      const page = data.products ?? []
      const known = found.size
      for (const product of page) found.set(product.id, product)
      deleted.push(...(data.deletedProducts ?? []))
      received += page.length
      isFull = page.length >= pageSize && found.size > known
    }
    return {
      ...response,
      data: { ...response.data, products: [...found.values()], deletedProducts: deleted },
    }
  }

  async getAllCategoryListNew(updatedAfter?: string): Promise<CategoryList> {
    return getRead(withQuery(pos`category-tree`, { updated_after: updatedAfter }), readCategoryList)
  }

  /** A list without units fails. */
  async getUnitListData(): Promise<Unit[]> {
    return notEmpty(new JsonFields(await KeptTokenClient.get(pos`units`, false)).list('units', readUnit))
  }
}

async function getProducts(offset: number, updatedAfter: string | undefined) {
  const query = { offset, limit: pageSize, updated_after: updatedAfter }
  const { message, data } = await getRead(withQuery(pos`products`, query), readProductListResponse)
  if (!data) throw new ApiFailure(Constants.dataError)
  return { message, data }
}
