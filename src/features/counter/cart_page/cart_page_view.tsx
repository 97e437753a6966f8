import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { takaBn } from '../../../common/formats/amounts'
import { IconMenuButton } from '../../../common/ui/buttons/icon_menu'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { SwitchRow } from '../../../common/ui/buttons/switch_row'
import type { Sale } from '../cart/sale'
import { CustomerSection } from '../parts/customer_section'
import { SaleLinesSection } from '../parts/sale_lines_section'
import { CartPageState } from './cart_page_state'
import { CartSums } from './cart_sums'
import './cart_page_view.css'

export function CartPageView() {
  const state = usePageState('PosOrderCartView', page => new CartPageState(page))
  const sale = state.sale.value
  return (
    <Page
      title="বিক্রয় বিবরণী"
      actions={<IconMenuButton entries={state.menu.value} />}
      footer={
        <PageButton
          label={`বিল ${takaBn(sale.totalAmount ?? 0)}`}
          enabled={Boolean(sale.products?.length)}
          onClick={state.goToPayment}
        />
      }
    >
      <Cart sale={sale} state={state} />
    </Page>
  )
}

function Cart({ sale, state }: { sale: Sale; state: CartPageState }) {
  return (
    <div class="cart-page">
      <CustomerSection customer={sale.customer} onChange={state.setCustomer} />
      <SwitchRow
        class="cart-page-wholesale"
        label="পাইকারি দরে বিক্রি"
        isOn={sale.isWholeSaleEnable === true}
        onToggle={state.toggleWholesale}
      />
      <SaleLinesSection sale={sale} onItemTap={state.editLine} />
      <CartSums sale={sale} onDiscountClick={state.editDiscount} />
    </div>
  )
}
