import { openScreen } from '../../../app/open_screen'
import { Page } from '../../../app/page'
import type { Handle } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { NavigationRoute } from '../../../common/events/navigation_route'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { BottomSaveButton } from '../../../common/ui/buttons/bottom_save_button'
import { Loaded } from '../../../common/ui/loaded'
import { LoadedView } from '../../../common/ui/loaded_view'
import { PosOrderDbRepository } from '../data_layer/order_journey/pos_order_db_repository'
import type { OrderDetail } from '../data_layer/order_management/order_detail'
import { PosOrderManagementRepository } from '../data_layer/order_management/pos_order_management_repository'

/** For now, what an order costs and the way to clear its due. */
export function PosOrderDetails({ orderId }: ScreenArguments<'PosOrderDetails'>) {
  const state = usePageState(page => new OrderDetailsState(page, orderId))
  const order = state.order.value.value
  return (
    <Page
      title={`# ${order?.partner_wise_order_id ?? ''}`}
      footer={
        order?.payment_status === 'due' && (
          <BottomSaveButton label={`বাকি পরিশোধ ৳${order.price?.due}`} onClick={state.goToClearDue} />
        )
      }
    >
      <LoadedView of={state.order}>
        {({ price }) => (
          <p class="stand-in-text">
            ৳{price?.paid} / ৳{price?.discounted_price}
          </p>
        )}
      </LoadedView>
    </Page>
  )
}

class OrderDetailsState {
  readonly order: Loaded<OrderDetail>

  constructor(page: Handle, orderId: string | undefined) {
    this.order = new Loaded(page, async () => {
      const id = orderId ?? String(await new PlatformConnection().getData('get_pos_order_id'))
      return new PosOrderManagementRepository().getOrderDetails(id)
    })
    page.onUncovered(() => {
      if (!NavigationRoute.orderDetailsHaveToUpdate) return
      NavigationRoute.orderDetailsHaveToUpdate = false
      void this.order.load()
    })
  }

  goToClearDue = async () => {
    const order = this.order.value.peek()
    if (!order) return
    await new PosOrderDbRepository().setOrderDataIntoDatabase(order)
    openScreen('PosOrderPaymentView', {}, { name: '/pos_payment' })
  }
}
