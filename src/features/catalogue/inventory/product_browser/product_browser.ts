import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import type { FilterItem } from '../../data/filter_item'
import type { Product } from '../../data/product'
import { filterProducts, preparedNames, searchProducts } from './find_products'

/** What every product list has in common: all products, the search, the filter, and what they have found. */
export class ProductBrowser {
  readonly products = signal<readonly Product[]>([])
  readonly selection = signal<readonly FilterItem[]>([])
  readonly query = signal('')
  readonly isSearchOpen = signal(false)
  /** What was found last; nothing while all products are on show. */
  readonly #found = signal<readonly Product[] | undefined>(undefined)
  #findAgain: (() => readonly Product[]) | undefined

  /** An empty result shows all products, unless a search or a filter stands on the screen. */
  readonly shown = computed(() => {
    const found = this.#found.value
    if (found && found.length > 0) return found
    return this.query.value === '' && this.selection.value.length === 0 ? this.products.value : []
  })

  /** Takes a new list; the search or filter that was used last looks through it again. */
  setProducts(products: readonly Product[]) {
    this.products.value = products
    this.#found.value = this.#findAgain?.()
  }

  /** Without a text, the filter whose chips are on the screen is in force again. */
  search(text: string) {
    this.query.value = text
    if (text === '') this.#findByFilter()
    else this.#findByName()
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

  /** Without a selection, the search whose text is on the screen is in force again. */
  filter(selected: readonly FilterItem[]) {
    this.selection.value = selected
    if (selected.length === 0) this.#findByName()
    else this.#findByFilter()
  }

  /** Takes away the first item with this id, whatever its type. */
  removeFromFilter(item: FilterItem) {
    const selected = this.selection.peek()
    const index = selected.findIndex(({ id }) => id === item.id)
    this.filter(selected.filter((_, other) => other !== index))
  }

  clearFilter = () => this.filter([])

  /** Shows all products, while a search and the chips of a filter stay on the screen without effect. */
  showAll() {
    this.#find(() => this.products.peek())
  }

  #findByName() {
    const text = this.query.peek()
    this.#find(text === '' ? undefined : () => searchProducts(text, this.products.peek()))
  }

  #findByFilter() {
    const selected = this.selection.peek()
    this.#find(selected.length === 0 ? undefined : () => filterProducts(selected, this.products.peek()))
  }

  #find(find: (() => readonly Product[]) | undefined) {
    this.#findAgain = find
    this.#found.value = find?.()
  }
}
