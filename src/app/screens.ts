import type { ComponentType } from 'preact'
import type { PrinterData } from '../common/receipts/printer_data'
import type { Qr } from '../features/paymentsystem/qr_code/gateway_list'
import type { QRPayment } from '../features/paymentsystem/qr_code/qr_code_controller'
import type { Account } from '../features/pos/data_layer/catalogue/account_list_response'
import type { Category } from '../features/pos/data_layer/catalogue/category'
import type { DiscountData } from '../features/pos/data_layer/catalogue/discount_data'
import type { FilterItem } from '../features/pos/data_layer/catalogue/filter_item'
import type { ProductDetail } from '../features/pos/data_layer/catalogue/product/product_detail'
import type { Products } from '../features/pos/data_layer/catalogue/products'
import type { StockData } from '../features/pos/data_layer/catalogue/stock_data'
import type { CustomerListData } from '../features/pos/data_layer/order_journey/customer_list_data'
import type { PosOrderProduct } from '../features/pos/data_layer/order_journey/pos_order_product'
import type { AddStockArguments } from '../features/pos/inventory/add_stock/add_stock_view'
import type { Handle, PageOptions } from './page_stack'

/** What a screen takes when it is opened, and what it gives back when it is left. */
interface Screen<Arguments extends object = object, Result = void> {
  arguments: Arguments
  result: Result
}

/** Every screen that the host or another feature can open. */
export interface Screens {
  AccountingHomeLanding: Screen
  IncomeEntry: Screen
  ExpenseEntry: Screen
  TransferEntry: Screen
  InventoryFilterView: Screen<object, FilterItem[]>
  ProductDetailsView: Screen<{ productId: string }>
  ProductLogView: Screen<{ productId: string }>
  /** True when the product was changed. */
  EditProductView: Screen<{ product: ProductDetail }, boolean>
  /** The batch; nothing when the page is left without saving. */
  AddStockView: Screen<AddStockArguments, StockData>
  SelectAccount: Screen<object, Account>
  /** The chosen products; nothing when the page is left without saving. */
  InventoryListCollectionView: Screen<{ selectedIds: readonly number[] }, Products[]>
  /** A tab of the inventory, as is the list of collections. */
  CategoryListView: Screen<{ source: string }>
  CollectionListView: Screen
  CategoryAddView: Screen
  CollectionCreateView: Screen
  /** Each unit that was picked, as a product with that variation alone. */
  PosItemVariationListView: Screen<{ product: Products }, Products[]>
  /** The product with the price that was typed. */
  PosNoPriceItemView: Screen<{ product: Products }, Products>
  PosOrderCartView: Screen
  /** Edits a line of the current cart, not a copy of it. */
  PosOrderCartItemEditView: Screen<{ product: PosOrderProduct }, 'Refresh'>
  /** The picked contact. The given one is on the order already and can't be picked again. */
  CustomerListView: Screen<{ customerId?: string }, CustomerListData>
  /** Without a result the discount stays as it was. */
  AddDiscountView: Screen<
    { sellingPrice: number; isOrderDiscount: boolean; discountData?: DiscountData },
    DiscountData
  >
  PosOrderPaymentView: Screen
  /** The key leads to the sale when it waits for a network. */
  PosOrderSuccessView: Screen<{ waitingSaleKey?: number }>
  PosSettingsView: Screen
  PosOrderList: Screen<{ channelId: string; isAfterSale: boolean; pageName: string }>
  /** True when it leads back to the placed order that is being edited. */
  PosLandingView: Screen<{ isOrderUpdate: boolean; isQuickSellFirst: boolean }, boolean>
  /** With a category, the list of products begins filtered to it. */
  StockView: Screen<{ openOnCategoryTab: boolean; source: string; category?: Category }>
  WebStoreDashboardView: Screen
  WebStoreOnBoardView: Screen
  PosOrderListLandingView: Screen
  PosOrderDetails: Screen<{ orderId?: string; pageName: string }>
  AddProductView: Screen<{ source: string }>
  TransactionListView: Screen
  TransactionDetailsView: Screen<{ transactionId?: string }>
  MtbDetailsView: Screen
  ScreenDigitalSalesStart: Screen
  ScreenPaymentServiceList: Screen<{ isConfigure: boolean }>
  /** Leaving it ends the sale. */
  QRDetails: Screen<QRPayment & { qr: Qr }>
  PaymentJourney: Screen<{ toBusinessProfile?: boolean }>
  EkycJourney: Screen<object, EkycStatus>
  PrinterSettingsView: Screen
  /** True when a printer has been saved. */
  PrinterConnectView: Screen<{ printerData: PrinterData }, boolean>
  /** True when a printer has been saved. */
  PrinterSearchView: Screen<object, boolean>
  /** True when the customer has paid by the shop's own QR code. */
  QRCodeView: Screen<{ amount: number }, boolean>
  /** True for the payment, false for the page that shows the code; nothing when no new code was saved. */
  QRCodeSliderView: Screen<{ isFromPayment: boolean }, boolean>
}

export type EkycStatus = 'SUCCESS' | 'PENDING' | 'FAILED' | 'CANCELLED'
export type ScreenName = keyof Screens
export type ScreenArguments<Name extends ScreenName> = Screens[Name]['arguments']
export type ScreenResult<Name extends ScreenName> = Screens[Name]['result']

type Loaders = {
  [Name in Exclude<ScreenName, 'PosLandingView'>]?: () => Promise<ComponentType<ScreenArguments<Name>>>
}

/** Where the code of each screen lies; that of the sale counter is loaded without this table. */
export const screenLoaders: Loaders = {
  PosItemVariationListView: async () =>
    (await import('../features/pos/pos_order/pos_landing/item_list/pos_item_variation_list_view'))
      .PosItemVariationListView,
  PosNoPriceItemView: async () =>
    (await import('../features/pos/pos_order/pos_landing/quick_sell/pos_no_price_item_view'))
      .PosNoPriceItemView,
  ProductDetailsView: async () =>
    (await import('../features/pos/inventory/product_details/product_details_view')).ProductDetailsView,
  ProductLogView: async () =>
    (await import('../features/pos/inventory/product_log/product_log_view')).ProductLogView,
  AddStockView: async () => (await import('../features/pos/inventory/add_stock/add_stock_view')).AddStockView,
  SelectAccount: async () =>
    (await import('../features/pos/inventory/select_account/select_account_view')).SelectAccount,
  PosSettingsView: async () => (await import('../features/pos/settings/pos_settings_view')).PosSettingsView,
  PosOrderPaymentView: async () =>
    (await import('../features/pos/pos_order/pos_payment/pos_order_payment_view')).PosOrderPaymentView,
  PosOrderSuccessView: async () =>
    (await import('../features/pos/pos_order/pos_order_success/pos_order_success_view')).PosOrderSuccessView,
  PosOrderList: async () =>
    (await import('../features/pos/pos_order_management/pos_order_list')).PosOrderList,
  PosOrderDetails: async () =>
    (await import('../features/pos/pos_order_management/pos_order_details')).PosOrderDetails,
  QRDetails: async () => (await import('../features/paymentsystem/qr_code/qr_details')).QRDetails,
  PrinterSettingsView: async () =>
    (await import('../features/pos/pos_order/printer/printer_settings_view')).PrinterSettingsView,
  PrinterConnectView: async () =>
    (await import('../features/pos/pos_order/printer/printer_connect_view')).PrinterConnectView,
  PrinterSearchView: async () =>
    (await import('../features/pos/pos_order/printer/printer_search_view')).PrinterSearchView,
  QRCodeView: async () => (await import('../features/pos/pos_order/qr_code/qr_code_view')).QRCodeView,
  QRCodeSliderView: async () =>
    (await import('../features/pos/pos_order/qr_code/qr_code_slider_view')).QRCodeSliderView,
  StockView: async () => (await import('../features/pos/inventory/inventory_list/stock_view')).StockView,
  InventoryFilterView: async () =>
    (await import('../features/pos/inventory/filter/inventory_filter_view')).InventoryFilterView,
  InventoryListCollectionView: async () =>
    (await import('../features/pos/inventory/collection_picker/inventory_list_collection_view'))
      .InventoryListCollectionView,
  CollectionCreateView: async () =>
    (await import('../features/pos/collection/collection_create_view')).CollectionCreateView,
  PosOrderCartView: async () =>
    (await import('../features/pos/pos_order/pos_cart/pos_order_cart_view')).PosOrderCartView,
  PosOrderCartItemEditView: async () =>
    (await import('../features/pos/pos_order/pos_cart_item_edit/pos_order_cart_item_edit_view'))
      .PosOrderCartItemEditView,
  AddDiscountView: async () =>
    (await import('../features/pos/pos_order/add_discount/add_discount_view')).AddDiscountView,
  CustomerListView: async () =>
    (await import('../features/pos/pos_order/customer_list/customer_list_view')).CustomerListView,
}

export type OpenScreen = <Name extends ScreenName>(
  name: Name,
  ...rest: object extends ScreenArguments<Name>
    ? [given?: ScreenArguments<Name>, options?: PageOptions]
    : [given: ScreenArguments<Name>, options?: PageOptions]
) => Handle<ScreenResult<Name>>
