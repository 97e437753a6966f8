import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { exactAmountBn } from '../../../../common/formats/amounts'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import type { Product } from '../../../catalogue/data/product'
import { CombinationNames, capitalised } from '../../../catalogue/inventory/product_browser/combination_names'
import {
  counterPrice,
  productHasDiscount,
  stockText,
  takaText,
} from '../../../catalogue/inventory/product_browser/product_price'
import { ProductThumbnail } from '../../../catalogue/inventory/product_browser/product_row'
import '../../../catalogue/inventory/product_browser/product_row.css'
import { CartBadge } from './cart_badge'
import { VariationPickState } from './variation_pick_state'
import './variation_pick_view.css'

/** Asks which variations of a product to sell. */
export function VariationPickView({ product }: ScreenArguments<'PosItemVariationListView'>) {
  const state = usePageState('PosItemVariationListView', page => new VariationPickState(product, page))
  return (
    <Page
      title="পণ্যের ধরন নির্বাচন করুন"
      backAction="closes"
      footer={<PageButton label="এগিয়ে যান" enabled={state.picked.value.length > 0} onClick={state.save} />}
    >
      <div class="variation-pick">
        {state.rows.value.map(row => (
          <VariationRow key={row.product.variations?.[0]?.skuId} {...row} onTap={() => state.pick(row)} />
        ))}
      </div>
    </Page>
  )
}

interface VariationRowProps {
  product: Product
  count: number
  onTap: () => void
}

function VariationRow({ product, count, onTap }: VariationRowProps) {
  const options = product.variations?.[0]?.combination ?? []
  const names = options.flatMap(({ optionValueName }) => optionValueName || [])
  return (
    <button type="button" class="product-row counter" onClick={onTap}>
      <ProductThumbnail product={product} mark={<CartBadge count={count} />} />
      <span class="product-row-middle">
        <CombinationNames names={names.map(capitalised)} />
        <span class="product-row-stock">
          স্টক <b>{stockText(product.stock)}</b> পিস
        </span>
      </span>
      <span class="product-row-price">
        {exactTakaText(counterPrice(product, true))}
        {productHasDiscount(product) && <s>{exactTakaText(counterPrice(product, false))}</s>}
      </span>
    </button>
  )
}

/** Formats a price as "৳ ১২০.০০". */
const exactTakaText = (price: string) => takaText(price, exactAmountBn)
