import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { AssetImage } from '../../../../assets/asset_image'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { Labels } from '../../../../common/ui/labels'
import { EmptyView } from '../../../../common/ui/page_states/empty_view'
import type { Product } from '../../data/product'
import { ProductBrowserView } from '../product_browser/product_browser_view'
import { ProductRow } from '../product_browser/product_row'
import { totalText } from '../product_browser/total_text'
import { CollectionPickerState } from './collection_picker_state'
import './collection_picker_view.css'

export function CollectionPickerView({ selectedIds }: ScreenArguments<'InventoryListCollectionView'>) {
  const state = usePageState(
    'InventoryListCollectionView',
    page => new CollectionPickerState(page, selectedIds),
  )
  return (
    <Page title="পণ্য যোগ" footer={<PageButton label="আপডেট করুন" onClick={state.save} />}>
      <div class="collection-picker">
        <ProductBrowserView
          state={state}
          empty={
            <EmptyView
              image="assets/images/empty_box.png"
              message="স্টকে কোন পণ্য নেই!"
              subMessage="প্রয়োজনীয় তথ্য দিয়ে স্টকে পণ্য যোগ করুন।"
            />
          }
          totals={<Total state={state} />}
          row={product => <Row product={product} state={state} />}
        />
      </div>
    </Page>
  )
}

function Total({ state }: { state: CollectionPickerState }) {
  const total = state.catalogue.value.value?.preferences.stock_totalItemsCount
  return <p class="collection-picker-total">মোট: {totalText(total)}</p>
}

interface RowProps {
  product: Product
  state: CollectionPickerState
}

function Row({ product, state }: RowProps) {
  return (
    <ProductRow
      product={product}
      query={state.browser.query.value}
      hasPublication
      mark={state.chosenIds.value.has(product.id) && <ChosenMark />}
      onTap={() => state.toggle(product)}
    />
  )
}

function ChosenMark() {
  return (
    <AssetImage
      class="collection-picker-mark"
      path="assets/images/pos/pos_check_circle.png"
      width={36}
      label={Labels.selected}
    />
  )
}
