import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { realText } from '../../../common/api/json_text'
import { taka } from '../../../common/formats/amounts'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { LoadedView } from '../../../common/ui/loaded_view'
import { type SaleLine, variationText } from '../cart/sale_line'
import { QuantityField } from '../parts/quantity_field'
import { UnitDiscountField, UnitPriceField } from '../parts/unit_price_fields'
import type { EditedLine } from './edited_line'
import { OrderLineState } from './order_line_state'
import './order_line_view.css'

export function OrderLineView({ product }: { product: SaleLine }) {
  const state = usePageState('PosOrderUpdateCartItemEditView', page => new OrderLineState(page, product))
  return (
    <Page
      title="পণ্য আপডেট"
      backAction="closes"
      footer={<PageButton label="আপডেট করুন" enabled={state.isSaveEnabled.value} onClick={state.save} />}
    >
      <LoadedView of={state.sku}>
        {() => state.lines.value.map((edited, index) => <Line key={index} edited={edited} state={state} />)}
      </LoadedView>
    </Page>
  )
}

interface LineProps {
  edited: EditedLine
  state: OrderLineState
}

function Line({ edited, state }: LineProps) {
  const { line } = edited
  return (
    <section class="order-line">
      <div class="order-line-head">
        <NetworkImage
          url={line.productImage}
          placeholder="assets/images/pos/pos_item_no_image.svg"
          width={50}
          height={50}
        />
        <div>
          <p class="order-line-name">{line.productName}</p>
          {line.variationNameList && <p>{variationText(line.variationNameList)}</p>}
          <p>{`${taka(edited.unitPrice.value)} X ${realText(edited.units.value)}`}</p>
        </div>
        <output>{taka(edited.total.value)}</output>
      </div>
      <div class="order-line-prices">
        <UnitPriceField text={edited.price} onChanged={text => state.changePrice(edited, text)} />
        <UnitDiscountField text={edited.discount} onChanged={text => state.changeDiscount(edited, text)} />
      </div>
      <Quantity edited={edited} state={state} />
    </section>
  )
}

function Quantity({ edited, state }: LineProps) {
  const lines = state.lines.value
  const isAlone = lines.length === 1
  return (
    <QuantityField
      text={edited.quantity}
      isFull={!isAlone && edited.isFull.value}
      onMinus={() => state.minus(edited)}
      onPlus={() => state.plus(edited)}
      onChanged={text => state.changeQuantity(edited, text)}
    >
      {(isAlone || edited !== lines[0]) && (
        <button type="button" class="order-line-remove" onClick={() => state.remove(edited)}>
          <AssetImage path="assets/images/delete_red.svg" />
          বাদ দিন
        </button>
      )}
    </QuantityField>
  )
}
