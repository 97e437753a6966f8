import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { Loaded, silently } from '../../../../common/ui/loaded'
import type { Category } from '../../data/category'
import type { FilterItem } from '../../data/filter_item'
import { keptCategories } from '../../data/kept_catalogue'
import { allFilterItems, chosenItems, tapItem } from './filter_items'

/** Chooses what a product list is narrowed to. It always begins with everything. */
export class InventoryFilterState {
  readonly categories
  readonly items = signal<readonly FilterItem[]>([])

  constructor(private readonly page: Handle<FilterItem[]>) {
    this.categories = new Loaded(page, keptCategories.load, silently)
    this.categories.value.subscribe(kept => this.#offer(kept?.records ?? []))
  }

  tap = (item: FilterItem) => {
    this.items.value = tapItem(this.items.peek(), item)
  }

  done = () => this.page.close(chosenItems(this.items.peek()))

  /** The items are made anew, so a choice made meanwhile is gone. */
  #offer(categories: readonly Category[]) {
    this.items.value = allFilterItems(categories.filter(({ products = 0 }) => products > 0))
  }
}
