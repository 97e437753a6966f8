import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { channelName } from '../../../common/formats/sales_channels'
import { FittedText } from '../../../common/ui/fitted_text'
import { SearchButton } from '../../../common/ui/form/search_field'
import { LoadedView } from '../../../common/ui/loaded_view'
import { TabBar } from '../../../common/ui/tabs/tab_bar'
import { TabPages } from '../../../common/ui/tabs/tab_pages'
import { OrderListState } from './order_list_state'
import { OrderTabView } from './order_tab_view'
import './order_list_view.css'

export function OrderListView(given: ScreenArguments<'PosOrderList'>) {
  const state = usePageState('PosOrderList', page => new OrderListState(page, given))
  return (
    <Page
      title={<FittedText text={`বিক্রির খাতা - ${channelName(given.channelId)}`} />}
      actions={<SearchButton isSearching={false} onClick={state.openSearch} />}
    >
      <div class="order-list">
        <LoadedView of={state.statuses}>
          {statuses => (
            <>
              <TabBar labels={['সেলস', 'পরিশোধকৃত', 'বাকি']} current={state.currentTab} />
              <TabPages current={state.currentTab}>
                {state.tabs.map(tab => (
                  <OrderTabView key={tab.paymentStatus} tab={tab} statuses={statuses} />
                ))}
              </TabPages>
            </>
          )}
        </LoadedView>
      </div>
    </Page>
  )
}
