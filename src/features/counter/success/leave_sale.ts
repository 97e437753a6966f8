import { openScreen } from '../../../app/open_screen'
import { pageStack } from '../../../app/page_stack'
import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { counterChannel } from '../../../common/formats/sales_channels'
import { CommonEventUtil } from '../../../common/host/analytics/common_event_util'
import type { Sale } from '../cart/sale'
import { endSale } from '../parts/end_sale'

/** Back to the counter, which begins the next sale. */
export async function navigateToNewSale(ended: Sale): Promise<void> {
  const page = 'pos_order_success'
  void CommonEventUtil.logEvent('select_new_sell', page, page)
  await endSale(ended)
  pageStack.popTo('PosLandingView')
}

/** Back to the placed order that was edited, or whose due was cleared. */
export async function navigateToOrderDetails(ended: Sale): Promise<void> {
  // The customer may have paid by a code, of which only the back-end knows. Told once it is there again, the order's page
  // would read everything twice.
  eventBus.fire(new OrderListResetEvent())
  await endSale(ended)
  pageStack.popTo('PosOrderDetails')
}

/** On to the list of sales, from which the way back leads to the counter. */
export async function navigateToHistory(ended: Sale): Promise<void> {
  await endSale(ended)
  openScreen('PosOrderList', {
    channelId: counterChannel,
    isAfterSale: true,
    pageName: 'order_success_page',
  })
}
