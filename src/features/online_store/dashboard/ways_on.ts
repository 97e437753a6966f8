import { openScreen } from '../../../app/open_screen'
import { onlineStoreChannel } from '../../../common/formats/sales_channels'

const source = 'web_store_dashboard'

/** The pages behind the figures, on which the owner changes what they tell. */
export const waysOn = {
  sell: () => openScreen('PosLandingView', { isOrderUpdate: false, isQuickSellFirst: true }),
  orders: () =>
    openScreen('PosOrderList', { channelId: onlineStoreChannel, isAfterSale: false, pageName: source }),
  newProduct: () => openScreen('AddProductView', { source }),
  products: () => openScreen('StockView', { openOnCategoryTab: false, source: '' }),
  delivery: () => openScreen('DeliverySettingsView'),
}
