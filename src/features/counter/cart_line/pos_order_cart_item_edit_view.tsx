import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { TextEditingControllerExt } from '../../../common/formats/all_extension'
import { BottomSaveButton } from '../../../common/ui/buttons/bottom_save_button'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { amountFilter } from '../../../common/ui/form/input_filter'
import { Spoken } from '../../../common/ui/spoken'
import type { SaleLine } from '../cart/sale_line'
import { BoxedField } from '../parts/boxed_field'
import { PosOrderCartItemEditState } from './pos_order_cart_item_edit_state'
import './pos_order_cart_item_edit_view.css'

export function PosOrderCartItemEditView({ product }: { product: SaleLine }) {
  const state = usePageState('PosOrderCartItemEditView', page => new PosOrderCartItemEditState(page, product))
  return (
    <Page
      title={<span class="pos-order-cart-item-edit-name">{product.productName}</span>}
      leave="closes"
      actions={<output class="pos-order-cart-item-edit-total">{state.total.value}</output>}
      footer={<BottomSaveButton label="আপডেট করুন" enabled={state.isSaveEnabled.value} onClick={state.save} />}
    >
      <div class="pos-order-cart-item-edit">
        <Quantity state={state} />
        <BoxedField
          label="একক প্রতি পণ্যের মূল্য"
          placeholder="পরিবর্তিত পণ্যের মূল্য লিখুন"
          value={state.price.value}
          onText={state.changePrice}
          isAmount
          maxLength={10}
        />
        {!product.isFromQuickSell && !state.isWholesale && (
          <BoxedField
            label="একক প্রতি ডিসকাউন্ট"
            placeholder="একক প্রতি ডিসকাউন্ট লিখুন"
            value={state.discount.value}
            onText={state.changeDiscount}
            isAmount
            maxLength={10}
          />
        )}
        {product.isFromQuickSell && (
          <BoxedField
            label="পণ্যের নাম"
            placeholder="পণ্যের নাম লিখুন"
            value={state.name.value}
            onText={state.changeName}
          />
        )}
      </div>
    </Page>
  )
}

function Quantity({ state }: { state: PosOrderCartItemEditState }) {
  const label = 'পণ্যের পরিমাণ'
  return (
    <div class="boxed-field">
      {label}
      <div class="pos-order-cart-item-edit-quantity">
        <IconButton path="assets/images/cart_minus.svg" label={Spoken.less} size={32} onClick={state.minus} />
        <input
          ref={amountFilter}
          value={state.quantity.value}
          placeholder={label}
          aria-label={label}
          inputMode="decimal"
          autocomplete="off"
          onClick={event => TextEditingControllerExt.selectAll(event.currentTarget)}
          onInput={event => state.changeQuantity(event.currentTarget.value)}
        />
        <IconButton path="assets/images/cart_plus.svg" label={Spoken.more} size={32} onClick={state.plus} />
      </div>
    </div>
  )
}
