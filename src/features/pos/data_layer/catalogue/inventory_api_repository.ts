import { acceptedWrite } from '../../../../common/api/accepted_write'
import { mainService, pos } from '../../../../common/api/addresses'
import { ApiClient } from '../../../../common/api/api_client'
import { ApiClientPos } from '../../../../common/api/api_client_pos'
import { ApiFailure } from '../../../../common/api/api_failure'
import { JsonFields } from '../../../../common/api/json_fields'
import { withQuery } from '../../../../common/api/request_fields'
import { withValidToken } from '../../../../common/api/with_valid_token'
import { Constants } from '../../../../common/formats/constants'
import { type Account, readAccountListResponse } from './account_list_response'
import { type CategoryForTheme, readCategoryForTheme } from './category_for_theme'
import { type CategoryList, readCategoryList } from './category_list'
import {
  type CategoryDetailsResponse,
  type CategoryResponse,
  readCategoryDetailsResponse,
} from './category_responses'
import { type ProductListResponse, readProductListResponse } from './product_list_response'
import {
  type ProductCreateResponse,
  type ProductUpdateResponse,
  readProductCreateResponse,
} from './product_responses'
import { readUnitResponse, type Units } from './units'
import {
  readVariationSuggestionResponse,
  type VariationSuggestionResponse,
} from './variation_suggestion_response'
import { readWeightUnitsResponse, type WeightUnitsResponse } from './weight_units_response'

/** The most products that one reply holds. */
const pageSize = 10_000

/** The catalogue at the back-end. It keeps nothing: whoever asks merges the reply into what the device has. */
export class InventoryApiRepository {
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
    return get(withQuery(pos`category-tree`, { updated_after: updatedAfter }), readCategoryList)
  }

  async getAllCategoryListForTheme(): Promise<CategoryForTheme> {
    return get(pos`partner-categories`, readCategoryForTheme)
  }

  /** A list without units fails. */
  async getUnitListData(): Promise<Units[]> {
    const { units } = readUnitResponse(new JsonFields(await ApiClient.get(pos`units`, false)))
    return notEmpty(units)
  }

  async getWeightUnits(): Promise<WeightUnitsResponse> {
    const response = await get(mainService`/pos/v1/weight-units`, readWeightUnitsResponse, false)
    if (!response.data) throw new ApiFailure(Constants.dataError)
    return response
  }

  async getSuggestions(): Promise<VariationSuggestionResponse> {
    const response = await get(mainService`/pos/v1/options`, readVariationSuggestionResponse)
    if (!response.options) throw new ApiFailure(Constants.dataError)
    return response
  }

  /** A shop without cash accounts fails. */
  async getAccountsData(): Promise<Account[]> {
    const reply = await withValidToken(() => ApiClient.get(mainService`v2/accounting/cash-accounts`, true))
    return notEmpty(readAccountListResponse(new JsonFields(reply)).data)
  }

  async addProductNew(form: FormData): Promise<ProductCreateResponse> {
    const reply = await ApiClientPos.post(pos`products`, undefined, form)
    const response = readProductCreateResponse(acceptedWrite(reply))
    if (!response.product) throw new ApiFailure(Constants.genericError)
    return response
  }

  async updateProductNew(form: FormData, productId: number): Promise<ProductUpdateResponse> {
    const reply = await ApiClientPos.put(pos`products/${productId}`, form)
    const message = acceptedWrite(reply).text('message')
    if (message === undefined) throw new ApiFailure(Constants.genericError)
    return { message }
  }

  async addCategoryApiRequest(form: FormData): Promise<CategoryResponse> {
    const reply = await ApiClientPos.post(pos`categories`, undefined, form)
    return { message: acceptedWrite(reply).text('message') }
  }

  async addSubCategoryApiRequest(form: FormData): Promise<CategoryDetailsResponse> {
    const reply = await ApiClientPos.post(pos`categories/sub-category`, undefined, form)
    return readCategoryDetailsResponse(acceptedWrite(reply))
  }

  /** Also for a sub-category, under its own id. */
  async updateCategoryApiRequest(categoryId: string, form: FormData): Promise<CategoryDetailsResponse> {
    const reply = await ApiClientPos.put(pos`categories/${categoryId}`, form)
    return readCategoryDetailsResponse(acceptedWrite(reply))
  }
}

async function getProducts(offset: number, updatedAfter: string | undefined) {
  const query = { offset, limit: pageSize, updated_after: updatedAfter }
  const { message, data } = await get(withQuery(pos`products`, query), readProductListResponse)
  if (!data) throw new ApiFailure(Constants.dataError)
  return { message, data }
}

/** The owner is told only that it failed; the console says what couldn't be read. */
async function get<Reply>(
  url: string,
  read: (fields: JsonFields) => Reply | Promise<Reply>,
  isAuthorised = true,
): Promise<Reply> {
  const json = await ApiClientPos.get(url, undefined, isAuthorised)
  try {
    return await read(new JsonFields(json))
  } catch (error) {
    console.error(url, error)
    throw error
  }
}

function notEmpty<Item>(list: Item[] | undefined): Item[] {
  if (!list?.length) throw new ApiFailure(Constants.genericError)
  return list
}
