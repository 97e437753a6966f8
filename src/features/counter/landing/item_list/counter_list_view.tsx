import type { Signal } from '@preact/signals'
import { lazyComponent } from '../../../../common/ui/lazy_component'
import type { Product } from '../../../catalogue/data/product'
import { ProductBrowserView } from '../../../catalogue/inventory/product_browser/product_browser_view'
import { ProductRow } from '../../../catalogue/inventory/product_browser/product_row'
import { CartBadge } from './cart_badge'
import { type CartCounts, countOf } from './cart_counts'
import type { CounterListState } from './counter_list_state'

const EmptyCatalogue = lazyComponent(async () => (await import('./empty_catalogue')).EmptyCatalogue)

/** Shows the products, each with its number of units in the cart. */
export function CounterListView({ state }: { state: CounterListState }) {
  return (
    <ProductBrowserView
      state={state}
      empty={<EmptyCatalogue />}
      row={product => <Row product={product} state={state} />}
      rowHeight={76}
    />
  )
}

function Row({ product, state }: { product: Product; state: CounterListState }) {
  return (
    <ProductRow
      product={product}
      query={state.browser.query.value}
      mark={<ProductBadge product={product} counts={state.cartCounts} />}
      onTap={thumbnail => state.tapProduct(product, thumbnail)}
    />
  )
}

/** Reads the counts itself, so that a tap renders only the badges and not their rows. */
function ProductBadge({ product, counts }: { product: Product; counts: Signal<CartCounts> }) {
  return <CartBadge count={countOf(product, counts.value)} />
}
