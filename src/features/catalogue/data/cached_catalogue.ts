import { network } from '../../../common/api/network'
import { CachedList } from './cached_list'
import { CatalogueListRepository } from './catalogue_list_repository'

const repository = new CatalogueListRepository()

/** All products with their totals. The totals are stored as received, or as "null" if missing. */
export const cachedProducts = new CachedList({
  box: 'inventoryListBox',
  time: 'stock_product_time',
  async request(updatedAfter) {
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

export const cachedCategories = new CachedList({
  box: 'categoryListBox',
  time: 'stock_category_time',
  async request(updatedAfter) {
    const { categories, deletedCategories } = await repository.getCategories(updatedAfter)
    return { records: categories, deleted: deletedCategories }
  },
})

/** The units in which products are sold. */
export const cachedUnits = new CachedList({
  box: 'unitListBox',
  time: 'stock_unit_time',
  hasNoChanges: true,
  async request() {
    // The failure of `getUnits` doesn't show whether the network is missing, so this is checked first.
    await network.assertOnline()
    return { records: await repository.getUnits() }
  },
})
