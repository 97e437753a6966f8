import { EventBusUtils } from '../../../../common/events/event_bus_utils'
import { CategoryChangeEvent, ProductChangeEvent } from '../../../../common/events/reload_events'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import { BasicProgressDialog } from '../../../../common/ui/dialogs/basic_progress_dialog'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { InventoryApiRepository } from '../../data_layer/catalogue/inventory_api_repository'
import { catalogueOf, InventorySyncUtil } from '../../data_layer/catalogue/inventory_sync_util'
import { answerForOwner } from '../../data_layer/local_database/answer_for_owner'

/** What the inventory home does by itself. */
export class StockViewPresenter {
  readonly #repository = new InventoryApiRepository()
  readonly #progress = new BasicProgressDialog()

  /** Fetches the whole catalogue anew. A sync that breaks off keeps what it has brought so far, and says nothing. */
  async syncStockList(): Promise<void> {
    await this.#progress.onStartShowing()
    try {
      await this.#syncProducts()
      await this.#syncCategories()
    } catch (error) {
      console.log(error)
    } finally {
      await this.#progress.onStopLoading()
    }
  }

  async #syncProducts() {
    const time = InventorySyncUtil.now()
    const { data } = await answerForOwner(this.#repository.getStockListNew())
    if (!data?.products || data.totalProductsWithVariation === undefined)
      throw new Error('No products in the reply')
    await InventorySyncUtil.saveProductData(catalogueOf(data.products, data), time)
    EventBusUtils.getInstance().fire(new ProductChangeEvent())
  }

  async #syncCategories() {
    const time = InventorySyncUtil.now()
    const { categories } = await answerForOwner(this.#repository.getAllCategoryListNew())
    if (!categories) throw new Error('No categories in the reply')
    await InventorySyncUtil.saveCategoryData(categories, time)
    ToastUtils.instance.showSuccess('Sync Success!')
    EventBusUtils.getInstance().fire(new CategoryChangeEvent())
  }

  selectNewProductEvent() {
    void CommonEventUtil.logEvent('select_new_product', 'pos_landing', 'product_list')
  }

  selectNewCategoryEvent() {
    void CommonEventUtil.logEvent('select_new_product_category', 'pos_landing', 'category_list')
  }
}
