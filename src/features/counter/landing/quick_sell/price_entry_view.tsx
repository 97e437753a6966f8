import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { AssetImage } from '../../../../assets/asset_image'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { Labels } from '../../../../common/ui/labels'
import { NumberPad } from './number_pad'
import { PriceEntryState } from './price_entry_state'
import './price_entry_view.css'

/** Asks for the price of a product that has none in the catalogue. */
export function PriceEntryView({ product }: ScreenArguments<'PosNoPriceItemView'>) {
  const state = usePageState('PosNoPriceItemView', page => new PriceEntryState(product, page))
  return (
    <Page title={product.name} footer={<PageButton label="এগিয়ে যান" onClick={state.proceed} />}>
      <div class="price-entry">
        <div class="price-entry-output">
          বিক্রয়মূল্য
          <output>৳{state.amount.value}</output>
        </div>
        <NumberPad
          lastKey={<AssetImage path="assets/images/backspace.svg" width={30} label={Labels.clear} />}
          onPress={state.press}
        />
      </div>
    </Page>
  )
}
