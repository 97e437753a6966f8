import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { taka, takaBn } from '../../../common/formats/amounts'
import { IconMenuButton } from '../../../common/ui/buttons/icon_menu'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { NoticeBox } from '../../../common/ui/notices/notice_box'
import type { Sale } from '../cart/sale'
import { dueOf, orderDiscountOf, promoOf } from '../cart/totals'
import { Bill, BillRow, ItemDiscountNote } from '../parts/bill_rows'
import { SaleLinesSection } from '../parts/sale_lines_section'
import { OrderEditState } from './order_edit_state'
import './order_edit_view.css'

export function OrderEditView() {
  const state = usePageState('PosOrderUpdateCartView', page => new OrderEditState(page))
  const sale = state.sale.value
  return (
    <Page
      title="বিক্রয় বিবরণী"
      actions={<IconMenuButton entries={state.menu.value} />}
      footer={
        !state.hasDiscountWarning.value && (
          <PageButton label={billLabel(dueOf(sale))} onClick={state.settleBill} />
        )
      }
    >
      <Order sale={sale} state={state} />
    </Page>
  )
}

/** Returns the label of the button. A refund of up to one taka is shown as a bill. */
function billLabel(amount: number): string {
  return amount < -1 ? `ফেরত ${takaBn(-amount)}` : `বিল ${takaBn(amount)}`
}

function Order({ sale, state }: { sale: Sale; state: OrderEditState }) {
  return (
    <div class="order-edit">
      <div>
        <SaleLinesSection sale={sale} onItemTap={state.editLine} />
        <button type="button" class="order-edit-add" onClick={state.addProducts}>
          <AssetImage path="assets/images/pos/plus_green.svg" />
          আরও পণ্য যোগ করুন
        </button>
      </div>
      {state.hasDiscountWarning.value && (
        <NoticeBox
          icon="assets/images/stock_warning.svg"
          message="মোট মূল্য থেকে ডিস্কাউন্ট বেশি হতে পারবে না। অনুগ্রহ করে ডিস্কাউন্ট আপডেট করুন।"
        />
      )}
      <OrderBill sale={sale} state={state} />
    </div>
  )
}

function OrderBill({ sale, state }: { sale: Sale; state: OrderEditState }) {
  const { discount, deliveryCharge, totalItemDiscount = 0, totalVat = 0 } = sale
  const due = dueOf(sale)
  const promo = promoOf(sale)
  return (
    <Bill isDue={sale.paymentStatus === 'due'}>
      {totalItemDiscount > 0 && (
        <ItemDiscountNote>{`মোট পণ্যের ডিসকাউন্ট ${taka(totalItemDiscount)} টাকা`}</ItemDiscountNote>
      )}
      <BillRow label="মোট পণ্যের মূল্য" value={taka(sale.totalAmountWithoutVat)} />
      {promo > 0 && <BillRow label="প্রোমো" tag={sale.promo?.name} value={`-${taka(promo)}`} />}
      {discount && (
        <BillRow
          label="অর্ডার ডিস্কাউন্ট"
          value={`-${taka(orderDiscountOf(sale).toNumber())}`}
          onClick={state.editDiscount}
        />
      )}
      {totalVat > 0 && <BillRow label="ভ্যাট" value={taka(totalVat)} />}
      {deliveryCharge && (
        <BillRow
          label="ডেলিভারি চার্জ"
          value={`+${taka(deliveryCharge.deliveryAmount)}`}
          onClick={state.refuseDeliveryCharge}
        />
      )}
      <BillRow label="মোট প্রদেয়" value={taka(sale.totalAmount)} look="total" />
      <BillRow label="পরিশোধ" value={taka(sale.previousPaidAmount)} look="paid" />
      {due > 0 && <BillRow label="বাকি" value={taka(due)} look="due" />}
    </Bill>
  )
}
