import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import type { CachedRecords } from '../../../../local_database/local_database'
import type { Product } from '../../data/product'

/** Sends the event for a list of products that the owner has seen. The counter's list doesn't send it. */
export function viewProductListEvent({ preferences }: CachedRecords<Product>, medium: string) {
  const data = {
    total_stock: preferences.stock_totalItemsCount,
    total_stock_value: preferences.stock_totalBuyingPrice,
  }
  void CommonEventUtil.logEvent('view_product_list', medium, 'product_list', data)
}
