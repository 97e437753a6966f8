import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { EventBusUtils } from '../../../../common/events/event_bus_utils'
import { CategoryChangeEvent } from '../../../../common/events/reload_events'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import { Loaded } from '../../../../common/ui/loaded'
import type { Category } from '../../data/category'
import { keptCategories } from '../../data/kept_catalogue'

/** The categories tab: first what the phone has kept, then with all changes. Nobody is told when these don't come. */
export class CategoryListState {
  readonly categories
  readonly #stopListening = EventBusUtils.getInstance().on(CategoryChangeEvent, () => this.#reload())

  constructor(
    page: Pick<Handle, 'isOpen'>,
    private readonly source: string,
  ) {
    this.categories = new Loaded(page, keptCategories.load, { onFailure: error => console.log(error) })
    this.categories.value.subscribe(kept => {
      if (kept && !kept.isBeginning) this.#viewCategoryListEvent(kept.records.length)
    })
  }

  openDetails = async (category: Category) => {
    if (await openScreen('CategoryDetailsPage', { category }).result) this.#reload()
  }

  dispose() {
    this.#stopListening()
  }

  #reload() {
    void this.categories.load()
  }

  #viewCategoryListEvent(count: number) {
    const data = { total_category: String(count) }
    void CommonEventUtil.logEvent('view_product_category_list', this.source, 'category_list', data)
  }
}
