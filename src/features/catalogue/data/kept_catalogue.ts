import { network } from '../../../common/api/network'
import { CatalogueListRepository } from './catalogue_list_repository'
import { KeptList } from './kept_list'

const repository = new CatalogueListRepository()

/** All products with their totals. The totals are stored as received, or as "null" if missing. */
export const keptProducts = new KeptList({
  box: 'inventoryListBox',
  time: 'stock_product_time',
  async ask(updatedAfter) {
    const list = await repository.getProducts(updatedAfter)
    return {
      records: list.products,
      deleted: list.deletedProducts,
      preferences: {
        stock_totalItemsCount: String(list.totalProductsWithVariation ?? 'null'),
        stock_totalStock: list.totalStocks ?? 'null',
        stock_totalBuyingPrice: list.totalBuyingPrice ?? 'null',
        stock_itemsWithBuyingPrice: list.itemsWithBuyingPrice ?? 'null',
      },
    }
  },
})

export const keptCategories = new KeptList({
  box: 'categoryListBox',
  time: 'stock_category_time',
  async ask(updatedAfter) {
    const { categories, deletedCategories } = await repository.getCategories(updatedAfter)
    return { records: categories, deleted: deletedCategories }
  },
})

/** The units in which products are sold. */
export const keptUnits = new KeptList({
  box: 'unitListBox',
  time: 'stock_unit_time',
  hasNoChanges: true,
  async ask() {
    // The failure of `getUnits` doesn't show whether the network is missing, so this is checked first.
    await network.assertOnline()
    return { records: await repository.getUnits() }
  },
})
