import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import type { FilterItem } from '../../data/filter_item'
import type { Product } from '../../data/product'
import { filterProducts, preparedNames, searchProducts } from './find_products'

/** What every product list has in common: all products, the search, the filter, and what they find. */
export class ProductBrowser {
  readonly products = signal<readonly Product[]>([])
  readonly selection = signal<readonly FilterItem[]>([])
  readonly query = signal('')
  readonly isSearchOpen = signal(false)
  readonly #isFilterNewer = signal(false)
  /** Of a search and a filter that both stand on the screen, the newer one decides. */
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

  /** The first key finds the names prepared. */
  openSearch = () => {
    preparedNames(this.products.peek())
    this.isSearchOpen.value = true
  }

  closeSearch = () => {
    this.search('')
    this.isSearchOpen.value = false
  }

  /** An open search that is in sight takes the back key first. Gives back how to stop. */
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

  /** Asks for a filter on a page of its own. Leaving it without a choice keeps the one in force. */
  openFilter = async () => {
    const selected = await openScreen('InventoryFilterView').result
    if (selected && selected.length > 0) this.filter(selected)
  }

  filter(selected: readonly FilterItem[]) {
    this.#isFilterNewer.value = true
    this.selection.value = selected
  }

  /** Takes away the first item with this id, whatever its type. */
  removeFromFilter(item: FilterItem) {
    this.filter(this.selection.peek().filter(other => other !== item))
  }

  clearFilter = () => this.filter([])
}
