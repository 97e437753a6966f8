import type { LoadersOf, Screen } from '../../../app/screens'
import type { Category } from '../data/category'
import type { EnteredBatch } from '../data/entered_batch'
import type { FilterItem } from '../data/filter_item'
import type { CashAccount } from '../data/form_choices_repository'
import type { Product } from '../data/product'
import type { AddStockArguments } from './add_stock/add_stock_view'

interface OwnScreens {
  /** With a `category`, the list of products is filtered by it at first. */
  StockView: Screen<{ openOnCategoryTab: boolean; source: string; category?: Category }>
  InventoryFilterView: Screen<object, FilterItem[]>
  /** The result is the chosen products, or undefined if the page was left without saving. */
  InventoryListCollectionView: Screen<{ selectedIds: readonly number[] }, Product[]>
  ProductDetailsView: Screen<{ productId: string }>
  ProductLogView: Screen<{ productId: string }>
  /** The result is the entered batch, or undefined if the page was left without saving. */
  AddStockView: Screen<AddStockArguments, EnteredBatch>
  SelectAccount: Screen<object, CashAccount>
}

declare module '../../../app/screens' {
  interface Screens extends OwnScreens {}
}

export const screens: LoadersOf<OwnScreens> = {
  StockView: async () => (await import('./home/inventory_home_view')).InventoryHomeView,
  InventoryFilterView: async () => (await import('./filter/inventory_filter_view')).InventoryFilterView,
  InventoryListCollectionView: async () =>
    (await import('./collection_picker/collection_picker_view')).CollectionPickerView,
  ProductDetailsView: async () => (await import('./product_details/product_details_view')).ProductDetailsView,
  ProductLogView: async () => (await import('./product_log/product_log_view')).ProductLogView,
  AddStockView: async () => (await import('./add_stock/add_stock_view')).AddStockView,
  SelectAccount: async () => (await import('./select_account/select_account_view')).SelectAccount,
}
