import { openScreen } from '../../../../app/open_screen'
import { failureText } from '../../../../common/api/api_failure'
import { Constants } from '../../../../common/formats/constants'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import { InventoryApiRepository } from '../../data_layer/catalogue/inventory_api_repository'
import { type Catalogue, InventorySyncUtil } from '../../data_layer/catalogue/inventory_sync_util'
import type { ProductData } from '../../data_layer/catalogue/product_list_response'
import { Products } from '../../data_layer/catalogue/products'
import { answerForOwner } from '../../data_layer/local_database/answer_for_owner'
import { type Kept, LocalDatabase } from '../../data_layer/local_database/local_database'
import { PosOrderDbRepository } from '../../data_layer/order_journey/pos_order_db_repository'

/** What the device has kept of the catalogue. */
export interface CachedCatalogue extends Catalogue {
  /** When the back-end was asked for it: later changes are still to come. */
  time: string
}

/** A screen that shows the shop's products. */
export interface InventoryPresenterInterface {
  /** The beginning of what is kept on the device, while the rest of a long list is being read. */
  showFirstProducts(beginning: CachedCatalogue): void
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
  /** Counts reads and questions. An answer that is older than the list on the screen would set it back. */
  #asked = 0
  #shown = 0

  /** Read once: what is added to the order from this list stays on it. */
  readonly #ordered = skusOfEditedOrder()

  constructor(private readonly view: InventoryPresenterInterface) {}

  async showCachedData(): Promise<void> {
    const beginning = LocalDatabase.readBeginning('inventoryListBox')
      .then(catalogueIn)
      .catch(() => undefined)
    const all = LocalDatabase.readBox('inventoryListBox')
      .then(catalogueIn)
      .catch(() => undefined)
    const first = await beginning
    if (first) this.view.showFirstProducts(first)
    const cache = await all
    this.#asked += 1
    this.#shown = this.#asked
    this.view.showCacheData(cache)
  }

  /** Without a time: the whole catalogue. */
  async getStockListNew(updatedAfter?: string): Promise<void> {
    this.#asked += 1
    const question = this.#asked
    const time = InventorySyncUtil.now()
    const reply = await answerForOwner(this.#repository.getStockListNew(updatedAfter)).catch(failureText)
    if (reply === Constants.internetError) return
    this.view.onStopLoading()
    if (typeof reply === 'string' || !reply.data) return
    if (question < this.#shown) return
    this.#shown = question
    this.view.showStockData(reply.data, time)
  }

  /** While a placed order is edited, what it already holds is changed in the cart, never added once more. */
  filterItemForOrderUpdate(products: readonly Products[]): readonly Products[] {
    const ordered = this.#ordered
    if (!ordered) return products
    return products.flatMap(product => {
      const variations = product.variations?.filter(({ skuId }) => !ordered.has(String(skuId))) ?? []
      if (variations.length === 0) return []
      if (variations.length === product.variations?.length) return product
      return Object.assign(new Products(), product, { variations })
    })
  }

  /** Lets the user choose variations of a product; leaving without a choice calls nothing. */
  async navigateToVariationList(product: Products, onPicked: (picked: Products[]) => void): Promise<void> {
    const picked = await openScreen('PosItemVariationListView', { product }).result
    if (picked) onPicked(picked)
  }

  async viewProductListEvent(totalStock: string, totalStockValue: string, medium: string): Promise<void> {
    const data = { total_stock: totalStock, total_stock_value: totalStockValue }
    await CommonEventUtil.logEvent('view_product_list', medium, 'product_list', data)
  }
}

function skusOfEditedOrder(): ReadonlySet<string | undefined> | undefined {
  const { isOrderUpdate, products } = PosOrderDbRepository.posOrderJourney
  return isOrderUpdate ? new Set(products?.map(({ skuId }) => skuId)) : undefined
}

/** Nothing when a piece is missing: such a cache is fetched anew. */
function catalogueIn(kept: Kept<Products> | undefined): CachedCatalogue | undefined {
  if (!kept) return undefined
  const {
    stock_product_time: time,
    stock_totalItemsCount: totalItemsCount,
    stock_totalStock: totalStock,
    stock_totalBuyingPrice: totalBuyingPrice,
    stock_itemsWithBuyingPrice: itemsWithBuyingPrice,
  } = kept.preferences
  if (!time || !totalItemsCount || !totalStock || !totalBuyingPrice || !itemsWithBuyingPrice) return undefined
  return {
    productList: kept.records,
    totalItemsCount,
    totalStock,
    totalBuyingPrice,
    itemsWithBuyingPrice,
    time,
  }
}
