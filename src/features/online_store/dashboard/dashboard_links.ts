import { openScreen } from '../../../app/open_screen'
import { onlineStoreChannel } from '../../../common/formats/sales_channels'

const source = 'web_store_dashboard'

/** Functions that open the pages on which the owner can change the figures. */
export const dashboardLinks = {
  sell: () => openScreen('PosLandingView', { isOrderUpdate: false, isQuickSellFirst: true }),
  orders: () =>
    openScreen('PosOrderList', { channelId: onlineStoreChannel, isAfterSale: false, pageName: source }),
  newProduct: () => openScreen('AddProductView', { source }),
  products: () => openScreen('StockView', { openOnCategoryTab: false, source: '' }),
  delivery: () => openScreen('DeliverySettingsView'),
}
