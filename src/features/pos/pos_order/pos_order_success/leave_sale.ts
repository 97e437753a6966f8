import { openScreen } from '../../../../app/open_screen'
import { pageStack } from '../../../../app/page_stack'
import { EventBusUtils } from '../../../../common/events/event_bus_utils'
import { CartResetEvent, OrderListResetEvent } from '../../../../common/events/reload_events'
import { NavigationRoute } from '../../../../common/utils/common_util/navigation_route'
import { CommonEventUtil } from '../../../../common/utils/event_utils/common_event_util'
import { PosOrderDbRepository } from '../../data_layer/order_journey/pos_order_db_repository'

/** Back to the counter, for the next sale. */
export async function navigateToNewSale(): Promise<void> {
  const page = 'pos_order_success'
  void CommonEventUtil.logEvent('select_new_sell', page, page)
  await clearAllData()
  NavigationRoute.posLandingHaveToUpdate = true
  pageStack.popTo('/pos_landing')
}

/** Back to the placed order that was edited, or whose due was cleared. */
export async function navigateToOrderDetails(): Promise<void> {
  await clearAllData()
  EventBusUtils.getInstance().fire(new OrderListResetEvent())
  NavigationRoute.orderDetailsHaveToUpdate = true
  pageStack.popTo('/order_details')
}

/** On to the list of sales, from which the way back leads to the counter. */
export async function navigateToHistory(): Promise<void> {
  await clearAllData()
  openScreen('PosOrderList', { channelId: '1', isAfterSale: true, pageName: 'order_success_page' })
}

async function clearAllData(): Promise<void> {
  EventBusUtils.getInstance().fire(new CartResetEvent())
  await new PosOrderDbRepository().clearOrderJourneyDatabase()
}
