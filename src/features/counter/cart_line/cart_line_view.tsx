import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { TextField } from '../../../common/ui/form/text_field'
import type { SaleLine } from '../cart/sale_line'
import { QuantityField } from '../parts/quantity_field'
import { CartLineState } from './cart_line_state'
import './cart_line_view.css'

export function CartLineView({ product }: { product: SaleLine }) {
  const state = usePageState('PosOrderCartItemEditView', page => new CartLineState(page, product))
  return (
    <Page
      title={<span class="cart-line-name">{product.productName}</span>}
      leave="closes"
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
        <TextField
          look="box"
          label="একক প্রতি পণ্যের মূল্য"
          hint="পরিবর্তিত পণ্যের মূল্য লিখুন"
          text={state.price}
          onChanged={state.changePrice}
          kind="amount"
          most={10}
        />
        {!product.isFromQuickSell && !state.isWholesale && (
          <TextField
            look="box"
            label="একক প্রতি ডিসকাউন্ট"
            hint="একক প্রতি ডিসকাউন্ট লিখুন"
            text={state.discount}
            onChanged={state.changeDiscount}
            kind="amount"
            most={10}
          />
        )}
        {product.isFromQuickSell && (
          <TextField look="box" label="পণ্যের নাম" hint="পণ্যের নাম লিখুন" text={state.name} />
        )}
      </div>
    </Page>
  )
}
