import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import type { FilterItem } from '../../data/filter_item'
import type { Product } from '../../data/product'
import { filterProducts, preparedNames, searchProducts } from './find_products'

/** The products of a list, its search and its filter. */
export class ProductBrowser {
  readonly products = signal<readonly Product[]>([])
  readonly selection = signal<readonly FilterItem[]>([])
  readonly query = signal('')
  readonly isSearchOpen = signal(false)
  readonly #isFilterNewer = signal(false)
  /** The products to show. If there is both a search and a filter, only the newer one is applied. */
  readonly shown = computed(() => {
    const products = this.products.value
    const query = this.query.value
    const selection = this.selection.value
    if (selection.length > 0 && (query === '' || this.#isFilterNewer.value)) {
      return filterProducts(selection, products)
    }
    return query === '' ? products : searchProducts(query, products)
  })

  search(text: string) {
    this.#isFilterNewer.value = false
    this.query.value = text
  }

  /** Opens the search. Prepares the names now, so that the first typed letter is quick. */
  openSearch = () => {
    preparedNames(this.products.peek())
    this.isSearchOpen.value = true
  }

  closeSearch = () => {
    this.search('')
    this.isSearchOpen.value = false
  }

  /** Makes the back key close the search while it is visible. Returns a function that undoes this. */
  takeBackKey(page: Pick<Handle, 'onBack' | 'close'>, isInSight: () => boolean) {
    const { onBack } = page
    page.onBack = () => {
      if (isInSight()) this.closeSearch()
      else (onBack ?? page.close)()
    }
    return () => {
      page.onBack = onBack
    }
  }

  /** Opens the filter page. The current filter remains if nothing is chosen there. */
  openFilter = async () => {
    const selected = await openScreen('InventoryFilterView').result
    if (selected && selected.length > 0) this.filter(selected)
  }

  filter(selected: readonly FilterItem[]) {
    this.#isFilterNewer.value = true
    this.selection.value = selected
  }

  /** Removes only this item: a category and a sub-category can have the same id. */
  removeFromFilter(item: FilterItem) {
    this.filter(this.selection.peek().filter(other => other !== item))
  }

  clearFilter = () => this.filter([])
}
