import type { LoadersOf, Screen } from '../../app/screens'

interface OwnScreens {
  PosOrderListLandingView: Screen
  /** With `isAfterSale`, the back key leads to the counter. */
  PosOrderList: Screen<{ channelId: string; isAfterSale: boolean; pageName: string }>
  PosOrderListSearch: Screen<{ channelId: string }>
  /** Without `orderId`, the page asks the host for the id. */
  PosOrderDetails: Screen<{ orderId?: string; pageName: string }>
}

declare module '../../app/screens' {
  interface Screens extends OwnScreens {}
}

export const screens: LoadersOf<OwnScreens> = {
  PosOrderListLandingView: async () =>
    (await import('./order_channels/order_channels_view')).OrderChannelsView,
  PosOrderList: async () => (await import('./order_list/order_list_view')).OrderListView,
  PosOrderListSearch: async () => (await import('./order_search/order_search_view')).OrderSearchView,
  PosOrderDetails: async () => (await import('./order_details/order_details_view')).OrderDetailsView,
}
