import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { AssetImage } from '../../../../assets/asset_image'
import { BottomSaveButton } from '../../../../common/ui/buttons/bottom_save_button'
import { Spoken } from '../../../../common/ui/spoken'
import { NumberPad } from './number_pad'
import { PosNoPriceItemState } from './pos_no_price_item_state'
import './pos_no_price_item_view.css'

/** Asks what a product costs that has no price in the catalogue. */
export function PosNoPriceItemView({ product }: ScreenArguments<'PosNoPriceItemView'>) {
  const state = usePageState('PosNoPriceItemView', page => new PosNoPriceItemState(product, page))
  return (
    <Page title={product.name} footer={<BottomSaveButton label="এগিয়ে যান" onClick={state.proceed} />}>
      <div class="pos-no-price-item">
        <div class="pos-no-price-item-output">
          বিক্রয়মূল্য
          <output>৳{state.amount.value}</output>
        </div>
        <NumberPad
          lastKey={<AssetImage path="assets/images/backspace.svg" width={30} label={Spoken.clear} />}
          onPress={state.press}
        />
      </div>
    </Page>
  )
}
