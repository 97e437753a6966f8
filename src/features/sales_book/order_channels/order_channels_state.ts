import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { dateText, dateTimeOf } from '../../../common/formats/dates'
import { counterChannel, onlineStoreChannel } from '../../../common/formats/sales_channels'
import { ignoreFailures, Loaded } from '../../../common/ui/loaded'
import { StoreRequests } from '../../online_store/data/store_requests'

/** The state of the page that leads to the sales books of the counter and of the online store. */
export class OrderChannelsState {
  /** The number of today's pending online orders. If it can't be loaded, the page shows no error. */
  readonly pendingCount: Loaded<number | undefined>

  constructor(page: Handle) {
    this.pendingCount = new Loaded(
      page,
      async () => (await countPendingOrders()) ?? this.pendingCount.value.peek(),
      ignoreFailures,
    )
    void this.pendingCount.load()
  }

  openCounterSales = () => openOrders(counterChannel)

  openOnlineOrders = async () => {
    await openOrders(onlineStoreChannel).result
    await this.pendingCount.load()
  }
}

function openOrders(channelId: string) {
  return openScreen('PosOrderList', { channelId, isAfterSale: false, pageName: 'order_list_landing_page' })
}

async function countPendingOrders(): Promise<number | undefined> {
  const today = { frequency: 'day', date: dateText(dateTimeOf(new Date())) }
  const dashboard = await new StoreRequests().getDashboard({
    ...today,
    week: '0',
    month: '0',
    year: '0',
  })
  return dashboard.order_stats?.pending_order
}
