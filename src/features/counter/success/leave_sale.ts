import { openScreen } from '../../../app/open_screen'
import { pageStack } from '../../../app/page_stack'
import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { counterChannel } from '../../../common/formats/sales_channels'
import { CommonEventUtil } from '../../../common/host/analytics/common_event_util'
import type { Sale } from '../cart/sale'
import { endSale } from '../parts/end_sale'

/** Returns to the counter, which begins the next sale. */
export async function navigateToNewSale(ended: Sale): Promise<void> {
  const page = 'pos_order_success'
  void CommonEventUtil.logEvent('select_new_sell', page, page)
  await endSale(ended)
  pageStack.popTo('PosLandingView')
}

/** Returns to the placed order that was edited or whose due was collected. */
export async function navigateToOrderDetails(ended: Sale): Promise<void> {
  // Reloads the order's page, since only the back-end knows whether the customer has paid by QR code. If the
  // event were fired after `popTo`, the page would load twice.
  eventBus.fire(new OrderListResetEvent())
  await endSale(ended)
  pageStack.popTo('PosOrderDetails')
}

/** Opens the list of sales. From there, the back key leads to the counter. */
export async function navigateToHistory(ended: Sale): Promise<void> {
  await endSale(ended)
  openScreen('PosOrderList', {
    channelId: counterChannel,
    isAfterSale: true,
    pageName: 'order_success_page',
  })
}
