import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import { type Handle, pageStack } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import { Loaded } from '../../../common/ui/loaded'
import { onForeground } from '../../../platform/foreground'
import { OrderRepository } from '../../counter/orders/order_repository'
import { viewSalesListEvent } from '../order_events'
import { allStatuses, OrderTabState } from './order_tab_state'

/** The state of the sales book of one channel. */
export class OrderListState {
  /** The statuses by which the orders can be filtered. */
  readonly statuses: Loaded<readonly string[]>
  readonly tabs: readonly OrderTabState[]
  readonly currentTab = signal(0)
  readonly channelId: string
  readonly #stopWatching

  constructor(page: Handle, { channelId, isAfterSale, pageName }: ScreenArguments<'PosOrderList'>) {
    this.channelId = channelId
    this.statuses = new Loaded(page, statusesWithAll, { onFailure: () => [allStatuses] })
    this.tabs = [undefined, 'paid' as const, 'due' as const].map(
      paymentStatus => new OrderTabState(page, channelId, paymentStatus),
    )
    if (isAfterSale) page.onBack = () => pageStack.popTo('PosLandingView')
    // Loads the first tab at the same time as the statuses.
    void this.tabs[0]!.orders.load()
    // Shows sales that other phones of the shop have made while the module was in the background.
    this.#stopWatching = onForeground(() => {
      for (const { orders } of this.tabs) void orders.refresh()
    })
    viewSalesListEvent(pageName, channelId)
  }

  dispose() {
    this.#stopWatching()
    for (const tab of this.tabs) tab.dispose()
  }

  openSearch = () => openScreen('PosOrderListSearch', { channelId: this.channelId })
}

async function statusesWithAll(): Promise<readonly string[]> {
  return [allStatuses, ...(await new OrderRepository().getStatuses())]
}
