import { acceptedWrite } from '../../../common/api/accepted_write'
import { mainService, pos } from '../../../common/api/addresses'
import { ApiFailure } from '../../../common/api/api_failure'
import { JsonFields } from '../../../common/api/json_fields'
import { KeptTokenClient } from '../../../common/api/kept_token_client'
import { PosClient } from '../../../common/api/pos_client'
import { withValidToken } from '../../../common/api/with_valid_token'
import { Constants } from '../../../common/formats/constants'
import { type Account, readAccountListResponse } from './account_list_response'
import { getRead, notEmpty } from './catalogue_reply'
import { type CategoryForTheme, readCategoryForTheme } from './category_for_theme'
import {
  type CategoryDetailsResponse,
  type CategoryResponse,
  readCategoryDetailsResponse,
} from './category_responses'
import {
  type ProductCreateResponse,
  type ProductUpdateResponse,
  readProductCreateResponse,
} from './product_responses'
import {
  readVariationSuggestionResponse,
  type VariationSuggestionResponse,
} from './variation_suggestion_response'
import { readWeightUnitsResponse, type WeightUnitsResponse } from './weight_units_response'

/** The catalogue's changes at the back-end, and what its forms offer. */
export class InventoryApiRepository {
  async getAllCategoryListForTheme(): Promise<CategoryForTheme> {
    return getRead(pos`partner-categories`, readCategoryForTheme)
  }

  async getWeightUnits(): Promise<WeightUnitsResponse> {
    const response = await getRead(mainService`/pos/v1/weight-units`, readWeightUnitsResponse, false)
    if (!response.data) throw new ApiFailure(Constants.dataError)
    return response
  }

  async getSuggestions(): Promise<VariationSuggestionResponse> {
    const response = await getRead(mainService`/pos/v1/options`, readVariationSuggestionResponse)
    if (!response.options) throw new ApiFailure(Constants.dataError)
    return response
  }

  /** A shop without cash accounts fails. */
  async getAccountsData(): Promise<Account[]> {
    const reply = await withValidToken(() =>
      KeptTokenClient.get(mainService`v2/accounting/cash-accounts`, true),
    )
    return notEmpty(readAccountListResponse(new JsonFields(reply)).data)
  }

  async addProductNew(form: FormData): Promise<ProductCreateResponse> {
    const reply = await PosClient.post(pos`products`, undefined, form)
    const response = readProductCreateResponse(acceptedWrite(reply))
    if (!response.product) throw new ApiFailure(Constants.genericError)
    return response
  }

  async updateProductNew(form: FormData, productId: number): Promise<ProductUpdateResponse> {
    const reply = await PosClient.put(pos`products/${productId}`, form)
    const message = acceptedWrite(reply).text('message')
    if (message === undefined) throw new ApiFailure(Constants.genericError)
    return { message }
  }

  async addCategoryApiRequest(form: FormData): Promise<CategoryResponse> {
    const reply = await PosClient.post(pos`categories`, undefined, form)
    return { message: acceptedWrite(reply).text('message') }
  }

  async addSubCategoryApiRequest(form: FormData): Promise<CategoryDetailsResponse> {
    const reply = await PosClient.post(pos`categories/sub-category`, undefined, form)
    return readCategoryDetailsResponse(acceptedWrite(reply))
  }

  /** Also for a sub-category, under its own id. */
  async updateCategoryApiRequest(categoryId: string, form: FormData): Promise<CategoryDetailsResponse> {
    const reply = await PosClient.put(pos`categories/${categoryId}`, form)
    return readCategoryDetailsResponse(acceptedWrite(reply))
  }
}
