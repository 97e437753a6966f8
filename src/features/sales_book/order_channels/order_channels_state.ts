import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { dateText, dateTimeOf } from '../../../common/formats/dates'
import { counterChannel, onlineStoreChannel } from '../../../common/formats/sales_channels'
import { Loaded, silently } from '../../../common/ui/loaded'
import { StoreRequests } from '../../online_store/data/store_requests'

/** The way into the sales book of each channel. */
export class OrderChannelsState {
  /** Online orders of today that wait for the owner. Nobody misses them while they can't be had. */
  readonly pendingCount: Loaded<number | undefined>

  constructor(page: Handle) {
    this.pendingCount = new Loaded(
      page,
      async () => (await countPendingOrders()) ?? this.pendingCount.value.peek(),
      silently,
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
