import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { eventBus } from '../../../../common/events/event_bus'
import { CategoryChangeEvent } from '../../../../common/events/reload_events'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import { ignoreFailures, Loaded } from '../../../../common/ui/loaded'
import type { CachedRecords } from '../../../../local_database/local_database'
import { cachedCategories } from '../../data/cached_catalogue'
import type { Category } from '../../data/category'

/**
 * The state of the tab with the categories. First shows the categories stored on the phone, then the updated
 * ones. No message is shown if the update fails.
 */
export class CategoryListState {
  readonly categories: Loaded<CachedRecords<Category>>
  /**
   * True after a category was changed, until the updated list has arrived. Until then the phone's old copy
   * isn't shown, since the owner might edit it.
   */
  #isCacheOutdated = false
  #questionsUnderWay = 0
  readonly #stopListening = eventBus.on(CategoryChangeEvent, () => void this.categories.load())

  constructor(
    page: Pick<Handle, 'isOpen'>,
    private readonly source: string,
  ) {
    this.categories = new Loaded<CachedRecords<Category>>(page, show => this.#ask(show), ignoreFailures)
    this.categories.value.subscribe(cached => {
      if (cached && !cached.isPartial) this.#viewCategoryListEvent(cached.records.length)
    })
  }

  openDetails = async (category: Category) => {
    const { subCategories } = category
    const isChanged = await openScreen('CategoryDetailsPage', { category }).result
    // The details page adds new sub-categories to this record. A list that loads meanwhile may lack them.
    const isMissed = category.subCategories !== subCategories && !this.#isNewest(category)
    if (!isChanged && !isMissed) return
    this.#isCacheOutdated = true
    await this.categories.clearAndReload()
  }

  dispose() {
    this.#stopListening()
  }

  #isNewest(category: Category) {
    return this.#questionsUnderWay === 0 && this.categories.value.peek()?.records.includes(category)
  }

  async #ask(show: (cached: CachedRecords<Category>) => void) {
    this.#questionsUnderWay += 1
    try {
      const newest = await cachedCategories.load(cached => {
        if (!this.#isCacheOutdated) show(cached)
      })
      this.#isCacheOutdated = false
      return newest
    } finally {
      this.#questionsUnderWay -= 1
    }
  }

  #viewCategoryListEvent(count: number) {
    const data = { total_category: String(count) }
    void CommonEventUtil.logEvent('view_product_category_list', this.source, 'category_list', data)
  }
}
