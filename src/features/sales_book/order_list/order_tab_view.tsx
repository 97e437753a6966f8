import { onlineStoreChannel } from '../../../common/formats/sales_channels'
import { LoadedView } from '../../../common/ui/loaded_view'
import { EmptyView } from '../../../common/ui/page_states/empty_view'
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
  const { orders } = tab
  return (
    <>
      {hasStatuses(tab) && (
        <StatusChips statuses={statuses} selected={orders.filter.value} onSelect={orders.selectFilter} />
      )}
      <LoadedView of={orders}>
        {({ items }) => (items.length > 0 ? <Orders tab={tab} /> : <NoOrders />)}
      </LoadedView>
    </>
  )
}

/**
 * Returns true if the status filter is shown. Only orders of the online store have several statuses, and a
 * tab without any orders needs no filter.
 */
function hasStatuses({ orders, channelId }: OrderTabState) {
  const found = orders.value.value
  const isEmpty = found?.items.length === 0 && found.filter === allStatuses
  return channelId === onlineStoreChannel && found && !isEmpty
}

/** Lists the orders. The tab with all orders loads its next page only when the owner pulls beyond the end. */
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
