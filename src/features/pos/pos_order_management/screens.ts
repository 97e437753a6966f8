import type { Loaders } from '../../../app/screens'

declare module '../../../app/screens' {
  interface Screens {
    PosOrderListLandingView: Screen
    PosOrderList: Screen<{ channelId: string; isAfterSale: boolean; pageName: string }>
    PosOrderDetails: Screen<{ orderId?: string; pageName: string }>
  }
}

export const screens: Loaders = {
  PosOrderList: async () => (await import('./pos_order_list')).PosOrderList,
  PosOrderDetails: async () => (await import('./pos_order_details')).PosOrderDetails,
}
