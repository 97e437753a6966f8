import { OwnerHasLeft } from '../../../../common/api/api_failure'
import { Constants } from '../../../../common/formats/constants'
import { FBAddToCart } from '../../../../common/host/analytics/fb_add_to_cart'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { EnteredProduct } from '../../data/entered_product'
import { ProductRepository } from '../../data/product_repository'
import type { ProductFormEvents } from './product_form_events'

/** Sends a new product, or with an id a changed one. False, with a message, when it failed. */
export async function saveProduct(
  product: EnteredProduct,
  events: ProductFormEvents,
  productId?: number,
): Promise<boolean> {
  void events.addProductSubmitEvent(product)
  try {
    if (productId === undefined) {
      await new ProductRepository().addProduct(product)
      void new FBAddToCart('1019', 1, product.price ?? 0).buildEvent()
    } else await new ProductRepository().changeProduct(product, productId)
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
