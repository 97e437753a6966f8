import { signal } from '@preact/signals'
import { EventBusUtils } from '../../../../common/events/event_bus_utils'
import { ProductChangeEvent } from '../../../../common/events/reload_events'
import {
  type Catalogue,
  catalogueOf,
  InventorySyncUtil,
} from '../../data_layer/catalogue/inventory_sync_util'
import { mergeChanges } from '../../data_layer/catalogue/merge_changes'
import type { ProductData } from '../../data_layer/catalogue/product_list_response'
import type { Products } from '../../data_layer/catalogue/products'
import {
  type CachedCatalogue,
  InventoryPresenter,
  type InventoryPresenterInterface,
} from './inventory_presenter'
import { ProductBrowser } from './product_browser'

/**
 * What all screens that list the shop's products share: the cached list stands first, what has changed since is
 * merged into it and stored, and each change of a product elsewhere brings both once more.
 */
export class ProductListState implements InventoryPresenterInterface {
  readonly browser = new ProductBrowser()
  readonly presenter = new InventoryPresenter(this)
  readonly isLoading = signal(true)
  /** All products, as they are stored. The browser may hold less, or other records. */
  #complete: readonly Products[] = []
  readonly #stopListening = EventBusUtils.getInstance().on(ProductChangeEvent, () => this.reload())

  constructor() {
    void this.presenter.showCachedData()
  }

  reload() {
    void this.presenter.showCachedData()
  }

  /** Asks for the whole catalogue. */
  retry = () => void this.presenter.getStockListNew()

  onStopLoading() {
    this.isLoading.value = false
  }

  showFirstProducts({ productList }: CachedCatalogue) {
    this.browser.setProducts(this.listed(productList))
  }

  /** Without a cache, the whole catalogue is asked for and takes the place of what this screen holds. */
  showCacheData(cache: CachedCatalogue | undefined) {
    this.#complete = cache?.productList ?? []
    if (cache) this.show(cache)
    void this.presenter.getStockListNew(cache?.time)
  }

  /** It is stored even when the screen has closed meanwhile: nobody should wait for it twice. */
  showStockData(data: ProductData, time: string) {
    if (!data.products) return
    this.#complete = mergeChanges(this.#complete, data.products, data.deletedProducts)
    const catalogue = catalogueOf(this.#complete, data)
    this.show(catalogue)
    InventorySyncUtil.saveProductData(catalogue, time).catch(error => console.error(error))
  }

  protected show({ productList }: Catalogue) {
    this.browser.setProducts(this.listed(productList))
  }

  /** What this screen lists of all products. What it changes in them must be copies: the records are stored. */
  protected listed(products: readonly Products[]): readonly Products[] {
    return products
  }

  dispose() {
    this.#stopListening()
  }
}
