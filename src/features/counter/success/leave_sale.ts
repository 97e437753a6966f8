import { openScreen } from '../../../app/open_screen'
import { pageStack } from '../../../app/page_stack'
import { EventBusUtils } from '../../../common/events/event_bus_utils'
import { NavigationRoute } from '../../../common/events/navigation_route'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { CommonEventUtil } from '../../../common/host/analytics/common_event_util'
import { clearSale } from '../parts/clear_sale'

export async function navigateToNewSale(): Promise<void> {
  const page = 'pos_order_success'
  void CommonEventUtil.logEvent('select_new_sell', page, page)
  await clearSale()
  backToCounter()
}

/** Back to the placed order that was edited, or whose due was cleared. */
export async function navigateToOrderDetails(): Promise<void> {
  await clearSale()
  EventBusUtils.getInstance().fire(new OrderListResetEvent())
  NavigationRoute.orderDetailsHaveToUpdate = true
  pageStack.popTo('PosOrderDetails')
}

/** On to the list of sales, from which the way back leads to the counter. */
export async function navigateToHistory(): Promise<void> {
  await clearSale()
  openScreen('PosOrderList', { channelId: '1', isAfterSale: true, pageName: 'order_success_page' })
}

/** Back to the counter, which begins the next sale. */
export function backToCounter() {
  NavigationRoute.posLandingHaveToUpdate = true
  pageStack.popTo('PosLandingView')
}
