import { useEffect } from 'preact/hooks'
import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { IconMenuButton, type MenuEntry } from '../../../common/ui/buttons/icon_menu'
import { LoadedView } from '../../../common/ui/loaded_view'
import { EmptyView } from '../../../common/ui/page_states/empty_view'
import { toasts } from '../../../common/ui/toasts/toasts'
import type { SaleCustomer } from '../../counter/cart/sale'
import { customerOf } from '../../counter/cart/sale_of_order'
import type { OrderDetail } from '../../counter/orders/order_detail'
import { CustomerSection } from '../../counter/parts/customer_section'
import { receiptMenu } from '../../counter/parts/order_menus'
import { OrderStatus } from '../order_status'
import { BillSection } from './bill_section'
import { DeliverySection } from './delivery_section'
import { InfoSection } from './info_section'
import { LogSection } from './log_section'
import { NoteSection } from './note_section'
import { OrderBottomBar } from './order_bottom_bar'
import { OrderDetailsState } from './order_details_state'
import { OrderItemsSection } from './order_items_section'
import { PaymentLinkSection } from './payment_link_section'
import { PaymentsSection } from './payments_section'
import { ReceiptSection } from './receipt_section'
import './order_details_view.css'
import { isOnline } from './status_steps'

export function OrderDetailsView(given: ScreenArguments<'PosOrderDetails'>) {
  const state = usePageState('PosOrderDetails', page => new OrderDetailsState(page, given))
  const { receipts } = state
  useEffect(() => receipts.printing.start(), [receipts])
  const order = state.order.value.value
  const menu = [
    ...receiptMenu({
      email: receipts.sendEmail,
      sms: () => receipts.sendSms('এসএমএস রিকুয়েস্ট সম্পন্ন হয়েছে!'),
      download: receipts.download,
    }),
    { title: ' অর্ডার ডিলিট করুন', icon: 'assets/images/delete_red.svg', open: state.deleteOrder },
  ]
  // Decides after the choice, not before: the order may load while the menu is open.
  const choose = ({ open }: MenuEntry) => {
    if (state.order.value.peek()) open?.()
    else toasts.showWarning('Please wait until loading..')
  }
  return (
    <Page
      title={
        <span class="order-details-title">
          অর্ডার বিস্তারিত
          {order?.status && isOnline(order) && <OrderStatus status={order.status} />}
        </span>
      }
      actions={<IconMenuButton entries={menu} onSelect={choose} />}
      footer={order && <OrderBottomBar order={order} state={state} />}
    >
      <LoadedView of={state.order}>
        {loaded => (loaded ? <Sections order={loaded} state={state} /> : <NoOrder />)}
      </LoadedView>
    </Page>
  )
}

function Sections({ order, state }: { order: OrderDetail; state: OrderDetailsState }) {
  return (
    <div class="order-details">
      <InfoSection order={order} />
      <CustomerSection
        customer={customerOnShow(order)}
        onChange={state.setCustomer}
        onCallTap={state.events.orderCallCustomerEvent}
        showHeaderAndAddress
      />
      <OrderItemsSection order={order} onUpdate={state.editOrder} />
      <BillSection order={order} />
      <ReceiptSection receipts={state.receipts} />
      <PaymentsSection order={order} />
      <PaymentLinkSection link={order.payment_link} onSwitch={state.switchPaymentLink} />
      {isOnline(order) && <DeliverySection order={order} />}
      <NoteSection note={order.note} onSave={note => state.saveNote(order, note)} />
      <LogSection logs={state.logs.value.value} onDownload={state.receipts.downloadLogged} />
    </div>
  )
}

function NoOrder() {
  return (
    <EmptyView
      image="assets/images/empty_box.png"
      message="Empty View"
      subMessage="এখন পর্যন্ত বিক্রির খাতা দিয়ে কোন কিছু বিক্রি করা হয় নি।"
    />
  )
}

/** Returns the customer to show. The customer of an order with a due can't be changed or removed. */
function customerOnShow({ customer, payment_status }: OrderDetail): SaleCustomer | undefined {
  if (!customer) return undefined
  const { address } = customer
  return Object.assign(customerOf(customer), { address, isEditable: payment_status !== 'due' })
}
