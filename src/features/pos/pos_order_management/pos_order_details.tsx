import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import { Page } from '../../../app/page'
import type { Handle } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { failureText } from '../../../common/api/api_failure'
import { NavigationRoute } from '../../../common/events/navigation_route'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { BottomSaveButton } from '../../../common/ui/buttons/bottom_save_button'
import { LoadingView } from '../../../common/ui/page_states/loading_view'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import { PosOrderDbRepository } from '../data_layer/order_journey/pos_order_db_repository'
import type { OrderDetail } from '../data_layer/order_management/order_detail'
import { PosOrderManagementRepository } from '../data_layer/order_management/pos_order_management_repository'

/** For now, what an order costs and the way to clear its due. */
export function PosOrderDetails({ orderId }: ScreenArguments<'PosOrderDetails'>) {
  const state = usePageState(page => new OrderDetailsState(page, orderId))
  const order = state.order.value
  const price = order?.price
  return (
    <Page
      title={`# ${order?.partner_wise_order_id ?? ''}`}
      footer={
        order?.payment_status === 'due' && (
          <BottomSaveButton label={`বাকি পরিশোধ ৳${price?.due}`} onClick={state.goToClearDue} />
        )
      }
    >
      {price ? (
        <p class="stand-in-text">
          ৳{price.paid} / ৳{price.discounted_price}
        </p>
      ) : (
        <LoadingView />
      )}
    </Page>
  )
}

class OrderDetailsState {
  readonly order = signal<OrderDetail | undefined>(undefined)

  constructor(
    page: Handle,
    private readonly orderId: string | undefined,
  ) {
    page.onUncovered(() => {
      if (!NavigationRoute.orderDetailsHaveToUpdate) return
      NavigationRoute.orderDetailsHaveToUpdate = false
      this.load()
    })
    this.load()
  }

  async load() {
    try {
      const orderId = this.orderId ?? String(await new PlatformConnection().getData('get_pos_order_id'))
      this.order.value = await new PosOrderManagementRepository().getOrderDetails(orderId)
    } catch (error) {
      ToastUtils.instance.showError(failureText(error))
    }
  }

  goToClearDue = async () => {
    if (!this.order.value) return
    await new PosOrderDbRepository().setOrderDataIntoDatabase(this.order.value)
    openScreen('PosOrderPaymentView', {}, { name: '/pos_payment' })
  }
}
