import { usePageState } from '../../../../app/use_page_state'
import { AssetImage } from '../../../../assets/asset_image'
import { Labels } from '../../../../common/ui/labels'
import { EmptyView } from '../../../../common/ui/page_states/empty_view'
import type { Category } from '../../data/category'
import type { Product } from '../../data/product'
import { ProductBrowserView } from '../product_browser/product_browser_view'
import { ProductRow } from '../product_browser/product_row'
import { totalText } from '../product_browser/total_text'
import { ProductTabState } from './product_tab_state'
import { openTotalsDialog } from './totals_dialog'
import './product_tab.css'

interface ProductTabProps {
  source: string
  category?: Category
}

/** Shows the tab with all products of the shop, below their total cost. */
export function ProductTab({ source, category }: ProductTabProps) {
  const state = usePageState('StockView', page => new ProductTabState(page, source, category))
  return (
    <ProductBrowserView
      state={state}
      empty={
        <EmptyView
          image="assets/images/empty_box.png"
          message="লিস্টে কোন পণ্য নেই!"
          subMessage="প্রয়োজনীয় তথ্য দিয়ে লিস্টে পণ্য যোগ করুন।"
        />
      }
      totals={<TotalsBar state={state} />}
      row={product => <Row product={product} state={state} />}
    />
  )
}

interface RowProps {
  product: Product
  state: ProductTabState
}

/** Reads the search text itself, since the list renders a row again only if its product has changed. */
function Row({ product, state }: RowProps) {
  const query = state.browser.query.value
  return (
    <ProductRow product={product} query={query} hasPublication onTap={() => state.openDetails(product)} />
  )
}

function TotalsBar({ state }: { state: ProductTabState }) {
  const totals = state.catalogue.value.value!.preferences
  return (
    <div class="product-tab-totals">
      <span>মোট: {totalText(totals.stock_totalItemsCount)}</span>
      <span class="product-tab-totals-price">
        ক্রয়মূল্য: ৳{totalText(totals.stock_totalBuyingPrice)}({totalText(totals.stock_itemsWithBuyingPrice)})
      </span>
      <button type="button" aria-label={Labels.info} onClick={() => openTotalsDialog(totals)}>
        <AssetImage path="assets/images/ic_info_round.svg" />
      </button>
    </div>
  )
}
