import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { ignoreFailures, Loaded } from '../../../../common/ui/loaded'
import { cachedCategories } from '../../data/cached_catalogue'
import type { Category } from '../../data/category'
import type { FilterItem } from '../../data/filter_item'
import { allFilterItems, chosenItems, tapItem, withChoice } from './filter_items'

/**
 * The state of the page on which the owner chooses the filter of a product list. Everything is selected at
 * first.
 */
export class InventoryFilterState {
  readonly categories
  readonly items = signal<readonly FilterItem[]>([])

  constructor(private readonly page: Handle<FilterItem[]>) {
    this.categories = new Loaded(page, cachedCategories.load, ignoreFailures)
    this.categories.value.subscribe(cached => cached && this.#offer(cached.records))
  }

  tap = (item: FilterItem) => {
    this.items.value = tapItem(this.items.peek(), item)
  }

  done = () => this.page.close(chosenItems(this.items.peek()))

  /** Offers the categories. Keeps the selection: an update may arrive while the owner is choosing. */
  #offer(categories: readonly Category[]) {
    const offered = allFilterItems(categories.filter(({ products = 0 }) => products > 0))
    this.items.value = withChoice(offered, this.items.peek())
  }
}
