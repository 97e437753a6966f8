import { FlavorConfiguration } from '../../src/common/data_layer/api/configurations/flavor_configuration'
import { PlatformConnection } from '../../src/common/utils/platform_connection'
import { InventoryApiRepository } from '../../src/features/pos/data_layer/catalogue/inventory_api_repository'
import { LocalDatabase } from '../../src/features/pos/data_layer/local_database/local_database'

const parts = {
  async fetchCatalogue() {
    const { data } = await new InventoryApiRepository().getStockListNew()
    await LocalDatabase.replaceBox('inventoryListBox', data!.products!)
  },

  async openCatalogue() {
    return (await LocalDatabase.getBoxes('inventoryListBox')).length
  },
}

declare global {
  interface Window {
    /** There once the page is ready. */
    parts: typeof parts
  }
}

await FlavorConfiguration.configFlavor(new PlatformConnection())
window.parts = parts
