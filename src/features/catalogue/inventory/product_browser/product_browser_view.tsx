import type { ComponentChildren } from 'preact'
import { useEffect, useLayoutEffect, useRef } from 'preact/hooks'
import { usePage } from '../../../../app/page_stack_view'
import { shieldFromTaps } from '../../../../app/tap_shield'
import { AssetImage } from '../../../../assets/asset_image'
import { Labels } from '../../../../common/ui/labels'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { EmptyView } from '../../../../common/ui/page_states/empty_view'
import { LoadingWithInternetCheckView } from '../../../../common/ui/page_states/loading_with_internet_check_view'
import { WindowedList } from '../../../../common/ui/windowed_list'
import type { Product } from '../../data/product'
import type { ProductBrowser } from './product_browser'
import type { ProductListState } from './product_list_state'
import './product_browser_view.css'

interface ProductBrowserViewProps {
  state: ProductListState
  /** Shown if the shop has no products. */
  empty: ComponentChildren
  /** Shown above the products while no filter is applied. */
  totals?: ComponentChildren
  /** Renders one row. All rows must have the same height. */
  row: (product: Product) => ComponentChildren
  /** The row height until the first row has been measured. A wrong value makes the list jump at first. */
  rowHeight?: number
}

/** Shows a list of products with its search, its filter and the chips of the current filter. */
export function ProductBrowserView({ state, empty, totals, row, rowHeight = 84 }: ProductBrowserViewProps) {
  const { browser, catalogue } = state
  if (browser.products.value.length === 0) {
    return (
      <LoadedView of={catalogue}>
        {({ isPartial }) => (isPartial ? <LoadingWithInternetCheckView onRetry={catalogue.load} /> : empty)}
      </LoadedView>
    )
  }
  return (
    <div class="product-browser">
      {browser.isSearchOpen.value ? <SearchBox browser={browser} /> : <FilterBox browser={browser} />}
      {browser.selection.value.length > 0 ? <FilterChips browser={browser} /> : totals}
      <ProductRows browser={browser} row={row} rowHeight={rowHeight} />
    </div>
  )
}

function FilterBox({ browser }: { browser: ProductBrowser }) {
  const count = browser.selection.value.length
  const search = () => {
    // The button that closes the search appears in the same place, and a second tap would press it.
    shieldFromTaps()
    browser.openSearch()
  }
  return (
    <div class="product-browser-box">
      <button type="button" class="product-browser-filter" onClick={browser.openFilter}>
        <AssetImage path="assets/images/pos_funnel.png" width={20} />
        {count === 0 ? 'সব পণ্য' : `ফিল্টার (${count})`}
      </button>
      <button type="button" class="product-browser-search" aria-label="সার্চ করুন" onClick={search}>
        <AssetImage path="assets/images/pos_search.png" />
      </button>
    </div>
  )
}

function SearchBox({ browser }: { browser: ProductBrowser }) {
  const field = useRef<HTMLInputElement>(null)
  const page = usePage()
  useEffect(() => field.current?.focus(), [])
  useLayoutEffect(() => browser.takeBackKey(page, () => isVisible(field.current)), [browser, page])
  return (
    <div class="product-browser-box">
      <input
        ref={field}
        type="text"
        defaultValue={browser.query.peek()}
        enterkeyhint="search"
        autocomplete="off"
        placeholder="সার্চ করুন"
        aria-label="সার্চ করুন"
        onInput={event => browser.search(event.currentTarget.value)}
      />
      <button
        type="button"
        class="product-browser-search"
        aria-label={Labels.close}
        onClick={browser.closeSearch}
      >
        <AssetImage path="assets/images/cross_black.svg" color="var(--primary)" />
      </button>
    </div>
  )
}

/** Returns false while the field is in a hidden tab. */
function isVisible(field: HTMLElement | null) {
  const { left = 0, width = 0 } = field?.getBoundingClientRect() ?? {}
  return width > 0 && left >= 0 && left < innerWidth
}

function FilterChips({ browser }: { browser: ProductBrowser }) {
  return (
    <div class="product-browser-chips">
      <span class="product-browser-chips-label">ফিল্টার</span>
      {browser.selection.value.map(item => (
        <button type="button" key={`${item.type}${item.id}`} onClick={() => browser.removeFromFilter(item)}>
          <span class="product-browser-chip">
            {item.name}
            <AssetImage path="assets/icons/close.svg" width={14} />
          </span>
        </button>
      ))}
      <button type="button" class="product-browser-clear" onClick={browser.clearFilter}>
        {'মুছে ফেলুন '}
      </button>
    </div>
  )
}

interface ProductRowsProps {
  browser: ProductBrowser
  row: ProductBrowserViewProps['row']
  rowHeight: number
}

function ProductRows({ browser, row, rowHeight }: ProductRowsProps) {
  const products = browser.shown.value
  const query = browser.query.value
  if (products.length === 0) return <NothingFound isSearch={query !== ''} />
  const subject = [query, ...browser.selection.value.map(({ id }) => id)].join()
  return (
    <WindowedList
      items={products}
      keyOf={({ id }) => id ?? ''}
      rowHeight={rowHeight}
      scrollResetKey={subject}
    >
      {row}
    </WindowedList>
  )
}

function NothingFound({ isSearch }: { isSearch: boolean }) {
  return (
    <EmptyView
      image="assets/images/empty_box.png"
      message="কোন পন্য পাওয়া যায়নি!"
      subMessage={isSearch ? 'দয়া করে অন্য কিছু দিয়ে সার্চ করুন।' : 'দয়া করে অন্য কোন ফিল্টার সিলেক্ট করুন।'}
    />
  )
}
