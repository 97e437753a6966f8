/*
 * Fetches a product's log and answers through the caller's callbacks, with the failure already
 * turned into text.
 */
import { failureText } from '../../../../common/api/api_failure'
import type { ProductLogResponse } from '../../data_layer/catalogue/product/product_log'
import { ProductRepository } from '../../data_layer/catalogue/product/product_repository'

export class ProductLogPresenter {
  readonly #repository = new ProductRepository()

  getProductLogApiData(
    productId: string,
    onFailure: (message: string) => void,
    onSuccess: (reply: ProductLogResponse) => void,
  ): Promise<void> {
    // Both handlers go into one then, so an error thrown by onSuccess isn't reported through
    // onFailure.
    return this.#repository
      .getProductLogApiRequest(productId)
      .then(onSuccess, error => onFailure(failureText(error)))
  }
}
