import { dateTimeOf, dateTimeText } from '../../../../common/formats/date_util'
import { LocalDatabase } from '../local_database/local_database'
import type { Category } from './category'
import type { ProductData } from './product_list_response'
import type { Products } from './products'

/** All products with their totals. These are texts, as they were received: "null" for one that never came. */
export interface Catalogue {
  productList: readonly Products[]
  totalItemsCount: string
  totalStock: string
  totalBuyingPrice: string
  itemsWithBuyingPrice: string
}

/** Keeps what a sync has brought. Records, totals and time are stored together or not at all. */
export class InventorySyncUtil {
  /** The time that a sync is stored under. Read it before asking: what changes meanwhile is still to come. */
  static now(): string {
    return dateTimeText(dateTimeOf(new Date()))
  }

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

/** A list of products under the totals of a reply. */
export function catalogueOf(productList: readonly Products[], reply: ProductData): Catalogue {
  return {
    productList,
    totalItemsCount: String(reply.totalProductsWithVariation ?? null),
    totalStock: reply.totalStocks,
    totalBuyingPrice: reply.totalBuyingPrice,
    itemsWithBuyingPrice: reply.itemsWithBuyingPrice,
  }
}
