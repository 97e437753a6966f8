import { acceptedWrite } from '../../../../common/api/accepted_write'
import { ApiClient } from '../../../../common/api/api_client'
import { ApiClientPos } from '../../../../common/api/api_client_pos'
import { ApiFailure } from '../../../../common/api/api_failure'
import { CommonAPIUrls } from '../../../../common/api/common_api_urls'
import { JsonFields } from '../../../../common/api/json_fields'
import { urlPath } from '../../../../common/api/url_path'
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
import { InventoryApiUrls, InventoryUrlBuilder } from './inventory_api_urls'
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

type OnFailure = (message: string) => void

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
    const since = updatedAfter === undefined ? '' : urlPath`?updated_after=${updatedAfter}`
    return get(CommonAPIUrls.baseUrl + InventoryApiUrls.categoryList + since, readCategoryList)
  }

  async getAllCategoryListForTheme(): Promise<CategoryForTheme> {
    return get(InventoryApiUrls.categoryListForTheme(), readCategoryForTheme)
  }

  getUnitListData(onFailure: OnFailure, onSuccess: (units: Units[]) => void): Promise<void> {
    const reply = ApiClient.get(CommonAPIUrls.baseUrl + InventoryApiUrls.unit, false)
    return reportList(
      reply.then(json => readUnitResponse(new JsonFields(json)).units),
      onFailure,
      onSuccess,
    )
  }

  async getWeightUnits(): Promise<WeightUnitsResponse> {
    const response = await get(InventoryUrlBuilder.weightUnitsUrl(), readWeightUnitsResponse, false)
    if (!response.data) throw new ApiFailure(Constants.dataError)
    return response
  }

  async getSuggestions(): Promise<VariationSuggestionResponse> {
    const response = await get(InventoryUrlBuilder.suggestionsUrl(), readVariationSuggestionResponse)
    if (!response.options) throw new ApiFailure(Constants.dataError)
    return response
  }

  getAccountsData(onFailure: OnFailure, onSuccess: (accounts: Account[]) => void): Promise<void> {
    const reply = withValidToken(() => ApiClient.get(CommonAPIUrls.baseUrl + InventoryApiUrls.accounts, true))
    return reportList(
      reply.then(json => readAccountListResponse(new JsonFields(json)).data),
      onFailure,
      onSuccess,
    )
  }

  async addProductNew(form: FormData): Promise<ProductCreateResponse> {
    const url = CommonAPIUrls.baseUrl + InventoryApiUrls.addProduct
    const response = readProductCreateResponse(acceptedWrite(await ApiClientPos.post(url, undefined, form)))
    if (!response.product) throw new ApiFailure(Constants.genericError)
    return response
  }

  async updateProductNew(form: FormData, productId: number): Promise<ProductUpdateResponse> {
    const url = CommonAPIUrls.baseUrl + InventoryApiUrls.products + productId
    const message = acceptedWrite(await ApiClientPos.put(url, form)).text('message')
    if (message === undefined) throw new ApiFailure(Constants.genericError)
    return { message }
  }

  async addCategoryApiRequest(form: FormData): Promise<CategoryResponse> {
    const url = CommonAPIUrls.baseUrl + InventoryApiUrls.categoryAdd
    return { message: acceptedWrite(await ApiClientPos.post(url, undefined, form)).text('message') }
  }

  async addSubCategoryApiRequest(form: FormData): Promise<CategoryDetailsResponse> {
    const url = CommonAPIUrls.baseUrl + InventoryApiUrls.subCategoryAdd
    return readCategoryDetailsResponse(acceptedWrite(await ApiClientPos.post(url, undefined, form)))
  }

  /** Also for a sub-category, under its own id. */
  async updateCategoryApiRequest(categoryId: string, form: FormData): Promise<CategoryDetailsResponse> {
    const url = CommonAPIUrls.baseUrl + InventoryApiUrls.categoryDetails + encodeURIComponent(categoryId)
    return readCategoryDetailsResponse(acceptedWrite(await ApiClientPos.put(url, form)))
  }
}

async function getProducts(offset: number, updatedAfter: string | undefined) {
  const page = `?offset=${offset}&limit=${pageSize}`
  const since = updatedAfter === undefined ? '' : urlPath`&updated_after=${updatedAfter}`
  const url = CommonAPIUrls.baseUrl + InventoryApiUrls.productList + page + since
  const { message, data } = await get(url, readProductListResponse)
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

/** An empty list is a failure like any other. */
function reportList<Item>(
  list: Promise<Item[] | undefined>,
  onFailure: OnFailure,
  onSuccess: (items: Item[]) => void,
): Promise<void> {
  return list.then(
    items => (items?.length ? onSuccess(items) : onFailure(Constants.genericError)),
    error => {
      console.error(error)
      onFailure(Constants.genericError)
    },
  )
}
