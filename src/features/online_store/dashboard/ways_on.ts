import { openScreen } from '../../../app/open_screen'
import { onlineStoreChannel } from '../../../common/formats/sales_channels'

/** Pages that the dashboard leads to and hears nothing of. */
export const waysOn = {
  sell() {
    const options = { isOrderUpdate: false, isQuickSellFirst: true }
    openScreen('PosLandingView', options)
  },
  openOrders() {
    openScreen('PosOrderList', {
      channelId: onlineStoreChannel,
      isAfterSale: false,
      pageName: 'web_store_dashboard',
    })
  },
  addProduct() {
    openScreen('AddProductView', { source: 'web_store_dashboard' })
  },
  openProducts() {
    openScreen('StockView', { openOnCategoryTab: false, source: '' })
  },
  openHomePage() {
    openScreen('ThemeSettingsView')
  },
  openDelivery() {
    openScreen('DeliverySettingsView')
  },
}
