import { acceptedWrite } from '../../../../../common/api/accepted_write'
import { ApiClient } from '../../../../../common/api/api_client'
import { ApiClientPos } from '../../../../../common/api/api_client_pos'
import { ApiFailure, failureText } from '../../../../../common/api/api_failure'
import { CommonAPIUrls } from '../../../../../common/api/common_api_urls'
import { JsonFields } from '../../../../../common/api/json_fields'
import type { JsonInput } from '../../../../../common/api/json_text'
import { type NormalResponse, readNormalResponse } from '../../../../../common/api/normal_response'
import { urlPath } from '../../../../../common/api/url_path'
import { withValidToken } from '../../../../../common/api/with_valid_token'
import { Constants } from '../../../../../common/formats/constants'
import { InventoryApiUrls } from '../inventory_api_urls'
import { type ProductDetailsResponse, readProductDetailsResponse } from './product_detail'
import { type ProductLogResponse, readProductLogResponse } from './product_log'

type OnFailure = (message: string) => void

/** What the back-end does with one product. */
export class ProductRepository {
  async getProductDetails(productId: string): Promise<ProductDetailsResponse> {
    return readProductDetailsResponse(new JsonFields(await ApiClientPos.get(urlOf(productId))))
  }

  async publishProduct(productId: string): Promise<NormalResponse> {
    const answer = await ApiClientPos.put(`${urlOf(productId)}/change-publish-status/publish`)
    return readNormalResponse(acceptedWrite(answer).json)
  }

  /** Adds one batch to one SKU. */
  updateProductStock(
    productId: string,
    batch: { readonly [name: string]: JsonInput },
    onFailure: OnFailure,
    onSuccess: () => void,
  ): Promise<void> {
    const answer = withValidToken(() => ApiClient.post(InventoryApiUrls.updateProductStock(productId), batch))
    return report(
      answer.then(json => {
        if (acceptedWrite(json).text('message') === undefined) throw new ApiFailure(Constants.genericError)
      }),
      onFailure,
      onSuccess,
    )
  }

  deleteProduct(productId: string, onFailure: OnFailure, onSuccess: () => void): Promise<void> {
    // What went wrong on the way doesn't help the owner; what the back-end says in a refusal does.
    const answer = ApiClientPos.delete(urlOf(productId)).catch(() => undefined)
    return report(answer.then(acceptedWrite), onFailure, onSuccess)
  }

  async getProductLogApiRequest(productId: string): Promise<ProductLogResponse> {
    return readProductLogResponse(new JsonFields(await ApiClientPos.get(`${urlOf(productId)}/logs`)))
  }
}

function urlOf(productId: string) {
  return CommonAPIUrls.baseUrl + InventoryApiUrls.products + urlPath`${productId}`
}

function report(work: Promise<unknown>, onFailure: OnFailure, onSuccess: () => void): Promise<void> {
  return work.then(onSuccess, error => onFailure(failureText(error)))
}
