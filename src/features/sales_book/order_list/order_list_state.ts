import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import { type Handle, pageStack } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import { Loaded } from '../../../common/ui/loaded'
import { onForeground } from '../../../platform/foreground'
import { OrderRepository } from '../../counter/orders/order_repository'
import { viewSalesListEvent } from '../order_events'
import { allStatuses, OrderTabState } from './order_tab_state'

/** The sales book of one channel. */
export class OrderListState {
  /** What the orders can be filtered by. */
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
    // The first tab needn't wait for the statuses.
    void this.tabs[0]!.orders.load()
    // What other phones of the shop have sold since.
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
