import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import type { Category } from '../../data_layer/catalogue/category'
import type { CategoryList } from '../../data_layer/catalogue/category_list'
import type { FilterItem } from '../../data_layer/catalogue/filter_item'
import { mergeChanges } from '../../data_layer/catalogue/merge_changes'
import { setAllFilterItems, setSelectedItems, tapItem } from './filter_items'
import { type CachedCategories, FilterPresenter, type FilterPresenterInterface } from './filter_presenter'

/** Chooses what a product list is narrowed to. It always begins with everything. */
export class InventoryFilterState implements FilterPresenterInterface {
  readonly isLoading = signal(true)
  readonly categories = signal<readonly Category[]>([])
  readonly items = signal<readonly FilterItem[]>([])
  readonly #presenter = new FilterPresenter(this)

  constructor(private readonly page: Handle<FilterItem[]>) {
    void this.#presenter.showCachedData()
  }

  showCacheData(cache: CachedCategories | undefined) {
    if (cache && cache.categoryList.length > 0) this.#show(cache.categoryList)
    void this.#presenter.getCategoryListNew(cache?.time)
  }

  onStopLoading() {
    this.isLoading.value = false
  }

  /** The items are made anew, so a choice made meanwhile is gone. */
  showCategoryData(reply: CategoryList, time: string) {
    this.#show(mergeChanges(this.categories.peek(), reply.categories, reply.deletedCategories))
    this.#presenter.saveCategoryData(this.categories.peek(), time)
  }

  tap = (item: FilterItem) => {
    this.items.value = tapItem(this.items.peek(), item)
  }

  done = () => this.page.close(setSelectedItems(this.items.peek()))

  #show(categories: readonly Category[]) {
    this.categories.value = categories
    this.items.value = setAllFilterItems(categories.filter(({ products = 0 }) => products > 0))
  }
}
