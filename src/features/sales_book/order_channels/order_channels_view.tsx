import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { channelName, counterChannel, onlineStoreChannel } from '../../../common/formats/sales_channels'
import { OrderChannelsState } from './order_channels_state'
import './order_channels_view.css'

export function OrderChannelsView() {
  const state = usePageState('PosOrderListLandingView', page => new OrderChannelsState(page))
  return (
    <Page title="বিক্রির খাতা">
      <div class="order-channels">
        <OrderChannelCard
          icon="assets/images/pos/ic_pos_calculator.png"
          title={channelName(counterChannel)}
          onClick={state.openCounterSales}
        />
        <OrderChannelCard
          icon="assets/images/pos/ic_pos_online_store.png"
          title={channelName(onlineStoreChannel)}
          count={state.pendingCount.value.value}
          onClick={state.openOnlineOrders}
        />
      </div>
    </Page>
  )
}

interface OrderChannelCardProps {
  icon: string
  title: string
  count?: number | undefined
  onClick: () => void
}

function OrderChannelCard({ icon, title, count = 0, onClick }: OrderChannelCardProps) {
  return (
    <button type="button" class="white-card link-row order-channels-card" onClick={onClick}>
      <AssetImage path={icon} width={48} />
      {title}
      {count > 0 && <span class="order-channels-count">{count}</span>}
      <AssetImage path="assets/icons/chevron_right.svg" color="var(--primary)" />
    </button>
  )
}
