import type { Category } from '../../data_layer/catalogue/category'
import type { CategoryList } from '../../data_layer/catalogue/category_list'
import { InventoryApiRepository } from '../../data_layer/catalogue/inventory_api_repository'
import { InventorySyncUtil } from '../../data_layer/catalogue/inventory_sync_util'
import { answerForOwner } from '../../data_layer/local_database/answer_for_owner'
import { LocalDatabase } from '../../data_layer/local_database/local_database'

export interface CachedCategories {
  categoryList: readonly Category[]
  /** When the back-end was asked for them. */
  time: string
}

export interface FilterPresenterInterface {
  /** What is kept on the device; nothing when it was never asked for. */
  showCacheData(cache: CachedCategories | undefined): void
  onStopLoading(): void
  /** The whole tree or its changes, and the time at which they were asked for. */
  showCategoryData(reply: CategoryList, time: string): void
}

/** Brings the category tree to the filter: first from the device, then what has changed since. */
export class FilterPresenter {
  readonly #repository = new InventoryApiRepository()

  constructor(private readonly view: FilterPresenterInterface) {}

  async showCachedData(): Promise<void> {
    const kept = await LocalDatabase.readBox('categoryListBox').catch(() => undefined)
    const time = kept?.preferences.stock_category_time
    this.view.showCacheData(time ? { categoryList: kept.records, time } : undefined)
  }

  async getCategoryListNew(updatedAfter?: string): Promise<void> {
    const time = InventorySyncUtil.now()
    const question = this.#repository.getAllCategoryListNew(updatedAfter)
    const reply = await answerForOwner(question).catch(error => console.log(error))
    this.view.onStopLoading()
    if (reply) this.view.showCategoryData(reply, time)
  }

  saveCategoryData(categories: readonly Category[], time: string) {
    InventorySyncUtil.saveCategoryData(categories, time).catch(error => console.error(error))
  }
}
