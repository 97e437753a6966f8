/*
 * Logs that a product list was viewed, with the stock totals kept beside the products, so nothing
 * is summed here.
 */
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import type { Products } from '../../data_layer/catalogue/products'
import type { Kept } from '../../data_layer/local_database/local_database'

/** Each time an owner's list shows the catalogue. */
export function viewProductListEvent({ preferences }: Kept<Products>, medium: string) {
  const data = {
    total_stock: preferences.stock_totalItemsCount,
    total_stock_value: preferences.stock_totalBuyingPrice,
  }
  // Not awaited, so the caller goes on without the analytics.
  void CommonEventUtil.logEvent('view_product_list', medium, 'product_list', data)
}
