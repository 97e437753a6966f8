import { FlavorConfiguration } from '../../src/common/api/configurations/flavor_configuration'
import { PlatformConnection } from '../../src/common/host/platform_connection'
import { CatalogueListRepository } from '../../src/features/catalogue/data/catalogue_list_repository'
import { lineOfEntry } from '../../src/features/counter/cart/quick_sell_line'
import { Sale } from '../../src/features/counter/cart/sale'
import { sendOfflineSales } from '../../src/features/counter/offline_sales/send_offline_sales'
import { WaitingSales } from '../../src/features/counter/offline_sales/waiting_sales'
import { LocalDatabase } from '../../src/local_database/local_database'

const parts = {
  async fetchCatalogue() {
    const { products = [] } = await new CatalogueListRepository().getProducts()
    await LocalDatabase.replaceBox('inventoryListBox', products)
  },

  async openCatalogue() {
    return (await LocalDatabase.records('inventoryListBox')).length
  },

  async queueSales(count: number) {
    const cart = new Sale()
    const prices = [10, 20, 30, 40, 50]
    cart.products = prices.map(price => lineOfEntry({ price, vatPercentage: 5 }, 90_000 + price))
    cart.totalAmount = cart.paidAmount = 157.5
    cart.paymentMethod = 'cod'
    const queue = new WaitingSales()
    for (let sale = 0; sale < count; sale++) await queue.add(cart)
  },

  /** Sends the waiting sales until one is refused. Returns the number of sales that were sent. */
  async sendSales() {
    let sent = 0
    const sending = sendOfflineSales(count => {
      sent = count
    })
    await sending.catch(error => console.log(error))
    return sent
  },
}

declare global {
  interface Window {
    /** Undefined until the page is ready. */
    parts: typeof parts
  }
}

await FlavorConfiguration.configFlavor(new PlatformConnection())
window.parts = parts
