import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import type { CachedRecords } from '../../../../local_database/local_database'
import type { Category } from '../../data/category'
import type { FilterItem } from '../../data/filter_item'
import type { Product } from '../../data/product'
import { ProductListState } from '../product_browser/product_list_state'
import { viewProductListEvent } from '../product_browser/view_product_list_event'

export class ProductTabState extends ProductListState {
  #mustFilter = true

  /** With a `category`, the list is filtered by it at first and after each `reload`. */
  constructor(
    page: Handle,
    private readonly source: string,
    private readonly category?: Category,
  ) {
    super(page)
  }

  override reload() {
    this.#mustFilter = true
    super.reload()
  }

  protected override show(cached: CachedRecords<Product>) {
    // The first records may contain no product of the category.
    if (cached.isPartial && this.category) return
    super.show(cached)
    if (cached.isPartial) return
    if (this.#mustFilter && this.category && cached.records.length > 0) {
      this.#mustFilter = false
      this.browser.filter([filterItemOf(this.category)])
    }
    viewProductListEvent(cached, this.source)
  }

  /** Opens the product's details, then reloads the list: the product may have been changed or deleted. */
  async openDetails({ id }: Product) {
    await openScreen('ProductDetailsView', { productId: String(id) }).result
    this.reload()
  }
}

function filterItemOf({ id = 0, name }: Category): FilterItem {
  return { id, name, type: 'master_cat', selectionStatus: true, parentId: 0 }
}
