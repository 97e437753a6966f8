import { onlineStoreChannel } from '../../../common/formats/sales_channels'
import { LoadedView } from '../../../common/ui/loaded_view'
import { EmptyView } from '../../../common/ui/page_states/empty_view'
import { LoadingView } from '../../../common/ui/page_states/loading_view'
import { PagedList } from '../../../common/ui/paged_list'
import { openOrder } from '../open_order'
import { OrderCard, OrderDay } from './order_card'
import { allStatuses, type OrderTabState } from './order_tab_state'
import { StatusChips } from './status_chips'

interface OrderTabProps {
  tab: OrderTabState
  statuses: readonly string[]
}

export function OrderTabView({ tab, statuses }: OrderTabProps) {
  const { orders, channelId } = tab
  const status = orders.filter.value
  return (
    <LoadedView of={orders}>
      {({ items, filter }) => {
        const isEmpty = items.length === 0
        const hasChips = channelId === onlineStoreChannel && !(isEmpty && filter === allStatuses)
        return (
          <>
            {hasChips && <StatusChips statuses={statuses} selected={status} onSelect={orders.choose} />}
            {status !== filter ? <LoadingView /> : isEmpty ? <NoOrders /> : <Orders tab={tab} />}
          </>
        )
      }}
    </LoadedView>
  )
}

/** All orders have another page only for a pull beyond their end. */
function Orders({ tab: { orders, channelId, paymentStatus } }: { tab: OrderTabState }) {
  return (
    <PagedList of={orders} nextWithin={paymentStatus && 100}>
      {({ order, day }, before) => (
        <>
          {day !== before?.day && <OrderDay day={day} date={order.created_at} />}
          <OrderCard
            order={order}
            channelId={channelId}
            onClick={() => openOrder(order, 'order_list_page')}
          />
        </>
      )}
    </PagedList>
  )
}

function NoOrders() {
  return (
    <div class="order-list-empty">
      <EmptyView image="assets/images/empty_box.png" message="দুঃখিত, কোন অর্ডার নেই!" subMessage="" />
    </div>
  )
}
