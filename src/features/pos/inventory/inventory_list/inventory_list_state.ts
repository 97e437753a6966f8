import { signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Category } from '../../data_layer/catalogue/category'
import type { FilterItem } from '../../data_layer/catalogue/filter_item'
import type { Catalogue } from '../../data_layer/catalogue/inventory_sync_util'
import type { Products } from '../../data_layer/catalogue/products'
import type { CachedCatalogue } from '../product_browser/inventory_presenter'
import { ProductListState } from '../product_browser/product_list_state'

export type InventoryTotals = Omit<Catalogue, 'productList'>

/** The products tab of the inventory. */
export class InventoryListState extends ProductListState {
  readonly totals = signal<InventoryTotals>({
    totalItemsCount: '0',
    totalStock: '0',
    totalBuyingPrice: '0',
    itemsWithBuyingPrice: '0',
  })
  #mustFilter = false

  /** With a category, each list read from the device begins filtered to it. */
  constructor(
    private readonly source: string,
    private readonly category?: Category,
  ) {
    super()
  }

  /** A category may begin further down. */
  override showFirstProducts(beginning: CachedCatalogue) {
    if (this.category) return
    super.showFirstProducts(beginning)
    this.totals.value = beginning
  }

  override showCacheData(cache: CachedCatalogue | undefined) {
    this.#mustFilter = this.category !== undefined
    super.showCacheData(cache)
  }

  protected override show(catalogue: Catalogue) {
    super.show(catalogue)
    this.totals.value = catalogue
    if (this.#mustFilter && catalogue.productList.length > 0) {
      this.#mustFilter = false
      this.browser.filter([setFilterItemFromCategory(this.category!)])
    }
    const { totalItemsCount, totalBuyingPrice } = catalogue
    void this.presenter.viewProductListEvent(totalItemsCount, totalBuyingPrice, this.source)
  }

  /** The details may change the product, or delete it. */
  async openDetails({ id }: Products) {
    await openScreen('ProductDetailsView', { productId: String(id) }).result
    this.reload()
  }
}

function setFilterItemFromCategory({ id = 0, name }: Category): FilterItem {
  return { id, name, type: 'master_cat', selectionStatus: true, parentId: 0 }
}
