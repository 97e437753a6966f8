import { openScreen } from '../../../../app/open_screen'
import { failureText } from '../../../../common/data_layer/api/api_failure'
import { AppPreference } from '../../../../common/data_layer/app_preference/app_preference'
import { dateTimeOf, dateTimeText } from '../../../../common/utils/date_util'
import { CommonEventUtil } from '../../../../common/utils/event_utils/common_event_util'
import { Constants } from '../../../../common/utils/values/constants'
import { InventoryApiRepository } from '../../data_layer/catalogue/inventory_api_repository'
import type { ProductData } from '../../data_layer/catalogue/product_list_response'
import { Products } from '../../data_layer/catalogue/products'
import { LocalDatabase } from '../../data_layer/local_database/local_database'
import { PosOrderDbRepository } from '../../data_layer/order_journey/pos_order_db_repository'

/** What the device has kept of the catalogue. */
export interface CachedCatalogue {
  productList: readonly Products[]
  totalItemsCount: string
  totalStock: string
  totalBuyingPrice: string
  itemsWithBuyingPrice: string
  /** When the back-end was asked for it: later changes are still to come. */
  time: string
}

/** A screen that shows the shop's products. */
export interface InventoryPresenterInterface {
  onStartLoading?(): void
  /** The request has ended, unless it was for want of a network. */
  onStopLoading(): void
  /** What is kept on the device; nothing when it isn't complete. */
  showCacheData(cache: CachedCatalogue | undefined): void
  /** The whole catalogue or its changes, and the time at which they were asked for. */
  showStockData(data: ProductData, time: string): void
}

/** Brings the catalogue to the screens that list it: first from the device, then what has changed since. */
export class InventoryPresenter {
  readonly #repository = new InventoryApiRepository()

  constructor(private readonly view: InventoryPresenterInterface) {}

  async showCachedData(): Promise<void> {
    this.view.showCacheData(await readCatalogue())
  }

  /** Without a time: the whole catalogue. */
  async getStockListNew(updatedAfter?: string): Promise<void> {
    this.view.onStartLoading?.()
    const time = dateTimeText(dateTimeOf(new Date()))
    try {
      const { data } = await this.#repository.getStockListNew(updatedAfter)
      this.view.onStopLoading()
      if (data) this.view.showStockData(data, time)
    } catch (error) {
      if (failureText(error) !== Constants.internetError) this.view.onStopLoading()
    }
  }

  /** While a placed order is edited, what it already holds is changed in the cart, never added once more. */
  filterItemForOrderUpdate(products: readonly Products[]): readonly Products[] {
    const cart = PosOrderDbRepository.posOrderJourney
    if (!cart.isOrderUpdate) return products
    const ordered = new Set(cart.products?.map(({ skuId }) => skuId))
    return products.flatMap(product => {
      const variations = product.variations?.filter(({ skuId }) => !ordered.has(String(skuId))) ?? []
      if (variations.length === product.variations?.length) return product
      return variations.length === 0 ? [] : Object.assign(new Products(), product, { variations })
    })
  }

  /** Lets the user choose variations of a product; leaving without a choice calls nothing. */
  async navigateToVariationList(product: Products, onPicked: (picked: Products[]) => void): Promise<void> {
    const picked = await openScreen('PosItemVariationListView', { product }).result
    if (picked) onPicked(picked)
  }

  async viewProductListEvent(totalStock: string, totalStockValue: string, medium: string): Promise<void> {
    const data = { total_stock: totalStock, total_stock_value: totalStockValue }
    await CommonEventUtil.logEvent('view_product_list', medium, 'product_list', data).catch(() => undefined)
  }
}

async function readCatalogue(): Promise<CachedCatalogue | undefined> {
  const read = (key: string) => AppPreference.getValue(`stock_${key}`)
  const time = await read('product_time')
  if (!time) return undefined
  const totalItemsCount = await read('totalItemsCount')
  const totalStock = await read('totalStock')
  const totalBuyingPrice = await read('totalBuyingPrice')
  const itemsWithBuyingPrice = await read('itemsWithBuyingPrice')
  const productList = await LocalDatabase.getBoxes('inventoryListBox')
  if (!totalItemsCount || !totalStock || !totalBuyingPrice || !itemsWithBuyingPrice) return undefined
  return { productList, totalItemsCount, totalStock, totalBuyingPrice, itemsWithBuyingPrice, time }
}
