import type { Category } from '../../data_layer/catalogue/category'
import type { Products } from '../../data_layer/catalogue/products'
import { LocalDatabase } from '../../data_layer/local_database/local_database'

interface Catalogue {
  productList: readonly Products[]
  totalItemsCount: string
  totalStock: string
  totalBuyingPrice: string
  itemsWithBuyingPrice: string
}

/** Keeps what a sync has brought. Records, totals and time are stored together or not at all. */
export class InventorySyncUtil {
  static saveProductData(catalogue: Catalogue, time: string): Promise<void> {
    return LocalDatabase.replaceBox('inventoryListBox', catalogue.productList, {
      stock_totalItemsCount: catalogue.totalItemsCount,
      stock_totalStock: catalogue.totalStock,
      stock_totalBuyingPrice: catalogue.totalBuyingPrice,
      stock_itemsWithBuyingPrice: catalogue.itemsWithBuyingPrice,
      stock_product_time: time,
    })
  }

  static saveCategoryData(categories: readonly Category[], time: string): Promise<void> {
    return LocalDatabase.replaceBox('categoryListBox', categories, { stock_category_time: time })
  }
}
