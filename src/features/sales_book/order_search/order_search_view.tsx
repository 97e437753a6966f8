import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { SearchButton, SearchField } from '../../../common/ui/form/search_field'
import { LoadedView } from '../../../common/ui/loaded_view'
import { EmptyView } from '../../../common/ui/page_states/empty_view'
import { PagedList } from '../../../common/ui/paged_list'
import { openOrder } from '../open_order'
import { OrderCard } from '../order_list/order_card'
import { OrderSearchState } from './order_search_state'

export function OrderSearchView({ channelId }: { channelId: string }) {
  const state = usePageState('PosOrderListSearch', page => new OrderSearchState(page, channelId))
  return (
    <Page
      title={<SearchField text={state.text.value} hint="কাস্টমার নাম / অর্ডার ID দিয়ে খুঁজুন" onInput={state.type} />}
      actions={<SearchButton isSearching onClick={state.clear} />}
    >
      <LoadedView of={state.orders}>
        {({ items }) => (items.length > 0 ? <Found state={state} /> : <NothingFound />)}
      </LoadedView>
    </Page>
  )
}

function Found({ state: { orders, channelId } }: { state: OrderSearchState }) {
  return (
    <PagedList of={orders}>
      {order => (
        <OrderCard
          order={order}
          channelId={channelId}
          onClick={() => openOrder(order, 'order_list_search_page')}
        />
      )}
    </PagedList>
  )
}

function NothingFound() {
  return (
    <EmptyView image="assets/images/empty_box.png" message="দু:খিত, কোন অর্ডার খুঁজে পাওয়া যায় নি!" subMessage="" />
  )
}
