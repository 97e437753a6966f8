import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import type { Kept } from '../../../../local_database/local_database'
import type { Category } from '../../data/category'
import type { FilterItem } from '../../data/filter_item'
import type { Product } from '../../data/product'
import { ProductListState } from '../product_browser/product_list_state'
import { viewProductListEvent } from '../product_browser/view_product_list_event'

/** The products tab of the inventory. */
export class ProductTabState extends ProductListState {
  #mustFilter = true

  /** With a category, the list begins filtered to it, each time that it is loaded. */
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

  protected override show(kept: Kept<Product>) {
    // The category may begin further down.
    if (kept.isBeginning && this.category) return
    super.show(kept)
    if (kept.isBeginning) return
    if (this.#mustFilter && this.category && kept.records.length > 0) {
      this.#mustFilter = false
      this.browser.filter([filterItemOf(this.category)])
    }
    viewProductListEvent(kept, this.source)
  }

  /** The details may change the product, or delete it. */
  async openDetails({ id }: Product) {
    await openScreen('ProductDetailsView', { productId: String(id) }).result
    this.reload()
  }
}

function filterItemOf({ id = 0, name }: Category): FilterItem {
  return { id, name, type: 'master_cat', selectionStatus: true, parentId: 0 }
}
