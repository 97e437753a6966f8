import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { takaBn } from '../../../common/formats/amounts'
import { BottomSaveButton } from '../../../common/ui/buttons/bottom_save_button'
import { IconMenuButton } from '../../../common/ui/buttons/icon_menu'
import { SwitchRow } from '../../../common/ui/buttons/switch_row'
import { LoadingView } from '../../../common/ui/page_states/loading_view'
import type { Sale } from '../cart/sale'
import { OrderCartItemListSection } from '../parts/order_cart_item_list_section'
import { OrderCustomerSectionView } from '../parts/order_customer_section_view'
import { PosOrderCartLowerSection } from './pos_order_cart_lower_section'
import { PosOrderCartState } from './pos_order_cart_state'
import './pos_order_cart_view.css'

export function PosOrderCartView() {
  const state = usePageState('PosOrderCartView', page => new PosOrderCartState(page))
  const sale = state.sale.value
  return (
    <Page
      title="বিক্রয় বিবরণী"
      actions={<IconMenuButton entries={state.menu.value} />}
      footer={
        sale && (
          <BottomSaveButton
            label={`বিল ${takaBn(sale.totalAmount ?? 0)}`}
            enabled={Boolean(sale.products?.length)}
            onClick={state.goToPayment}
          />
        )
      }
    >
      {sale ? <Cart sale={sale} state={state} /> : <LoadingView />}
    </Page>
  )
}

function Cart({ sale, state }: { sale: Sale; state: PosOrderCartState }) {
  return (
    <div class="pos-order-cart">
      <OrderCustomerSectionView customer={sale.customer} onChange={state.setCustomer} />
      <SwitchRow
        class="pos-order-cart-wholesale"
        label="পাইকারি দরে বিক্রি"
        isOn={sale.isWholeSaleEnable === true}
        onToggle={state.toggleWholesale}
      />
      <OrderCartItemListSection sale={sale} onItemTap={state.editLine} />
      <PosOrderCartLowerSection sale={sale} onDiscountClick={state.editDiscount} />
    </div>
  )
}
