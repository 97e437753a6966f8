import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { TextField } from '../../../common/ui/form/text_field'
import type { SaleLine } from '../cart/sale_line'
import { QuantityField } from '../parts/quantity_field'
import { UnitDiscountField, UnitPriceField } from '../parts/unit_price_fields'
import { CartLineState } from './cart_line_state'
import './cart_line_view.css'

export function CartLineView({ product }: { product: SaleLine }) {
  const state = usePageState('PosOrderCartItemEditView', page => new CartLineState(page, product))
  return (
    <Page
      title={<span class="cart-line-name">{product.productName}</span>}
      backAction="closes"
      actions={<output class="cart-line-total">{state.total.value}</output>}
      footer={<PageButton label="আপডেট করুন" enabled={state.isSaveEnabled.value} onClick={state.save} />}
    >
      <div class="cart-line">
        <QuantityField
          text={state.quantity}
          onMinus={state.minus}
          onPlus={state.plus}
          onChanged={state.changeQuantity}
        />
        <UnitPriceField text={state.price} onChanged={state.changePrice} />
        {!product.isFromQuickSell && !state.isWholesale && (
          <UnitDiscountField text={state.discount} onChanged={state.changeDiscount} />
        )}
        {product.isFromQuickSell && (
          <TextField look="box" label="পণ্যের নাম" hint="পণ্যের নাম লিখুন" text={state.name} />
        )}
      </div>
    </Page>
  )
}
