import type { Loaders } from '../../app/screens'

declare module '../../app/screens' {
  interface Screens {
    PosOrderListLandingView: Screen
    /** After a sale, the way back leads to the counter. */
    PosOrderList: Screen<{ channelId: string; isAfterSale: boolean; pageName: string }>
    PosOrderListSearch: Screen<{ channelId: string }>
    /** Without an order, the host tells which one. */
    PosOrderDetails: Screen<{ orderId?: string; pageName: string }>
  }
}

export const screens: Loaders = {
  PosOrderListLandingView: async () =>
    (await import('./order_channels/pos_order_list_landing_view')).PosOrderListLandingView,
  PosOrderList: async () => (await import('./order_list/pos_order_list_view')).PosOrderList,
  PosOrderListSearch: async () =>
    (await import('./order_search/pos_order_list_search_view')).PosOrderListSearch,
  PosOrderDetails: async () => (await import('./order_details/pos_order_details_view')).PosOrderDetails,
}
