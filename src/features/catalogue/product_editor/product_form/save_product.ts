import { OwnerHasLeft } from '../../../../common/api/api_failure'
import { Constants } from '../../../../common/formats/constants'
import { FBAddToCart } from '../../../../common/host/analytics/fb_add_to_cart'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { AddProductData } from '../../data/add_product_data'
import { InventoryApiRepository } from '../../data/inventory_api_repository'
import { ProductDataPrepareUtils } from '../../data/product_data_prepare_utils'
import type { ProductFormEvents } from './product_form_events'

/** Sends a new product, or with an id a changed one. False, with a message, when it failed. */
export async function saveProduct(
  product: AddProductData,
  events: ProductFormEvents,
  productId?: number,
): Promise<boolean> {
  void events.addProductSubmitEvent(product)
  try {
    if (productId === undefined) {
      await new InventoryApiRepository().addProductNew(formOf(product))
      void new FBAddToCart('1019', 1, product.price ?? 0).buildEvent()
    } else await new InventoryApiRepository().updateProductNew(formOf(product), productId)
  } catch (error) {
    // Whoever is here now has saved nothing.
    if (error instanceof OwnerHasLeft) return false
    console.error(error)
    void events.addProductErrorEvent()
    ToastUtils.instance.showError(Constants.genericError)
    return false
  }
  void events.addProductSuccessEvent()
  return true
}

function formOf(product: AddProductData): FormData {
  return product.variations?.length
    ? ProductDataPrepareUtils.preparePostDataForVariant(product)
    : ProductDataPrepareUtils.preparePostDataForNonVariant(product)
}
