import type { LoadersOf, Screen } from '../../app/screens'
import type { DiscountData } from '../catalogue/data/discount_data'
import type { Product } from '../catalogue/data/product'
import type { Sale } from './cart/sale'
import type { SaleLine } from './cart/sale_line'
import type { Contact } from './customer_list/contact'
import type { PrinterSettings } from './printer/printer_settings'

interface OwnScreens {
  /** The result is true if the owner returns to the placed order that is being edited. */
  PosLandingView: Screen<{ isOrderUpdate: boolean; isQuickSellFirst: boolean }, boolean>
  /** The result has an entry for each picked unit: a copy of the product with only the picked variation. */
  PosItemVariationListView: Screen<{ product: Product }, Product[]>
  /** The result is a copy of the product with the typed price. */
  PosNoPriceItemView: Screen<{ product: Product }, Product>
  PosOrderCartView: Screen
  /** Changes `product` itself, so it must be the line in the current cart and not a copy. */
  PosOrderCartItemEditView: Screen<{ product: SaleLine }, 'Refresh'>
  /** The result is the picked contact. The current customer, `customerId`, can't be picked again. */
  CustomerListView: Screen<{ customerId?: string }, Contact>
  /** The result is undefined if the discount was not changed. */
  AddDiscountView: Screen<
    { sellingPrice: number; isOrderDiscount: boolean; discountData?: DiscountData },
    DiscountData
  >
  /** Edits the placed order that is in the cart. */
  PosOrderUpdateCartView: Screen
  /** Edits a line of that order. The result is undefined if the line was not changed. */
  PosOrderUpdateCartItemEditView: Screen<{ product: SaleLine }, 'Refresh'>
  PosOrderPaymentView: Screen
  /** `waitingSaleKey` is the key of the sale in the queue, if it is a waiting sale. */
  PosOrderSuccessView: Screen<{ sale: Sale; waitingSaleKey?: number }>
  PrinterSettingsView: Screen
  /** The result is true if a printer was saved. */
  PrinterConnectView: Screen<{ printerData: PrinterSettings }, boolean>
  /** The result is true if a printer was saved. */
  PrinterSearchView: Screen<object, boolean>
  /** The result is true if the customer has paid by the shop's own QR code. */
  QRCodeView: Screen<{ amount: number }, boolean>
  /** The result is undefined if no new code was saved, and otherwise the given `isFromPayment`. */
  QRCodeSliderView: Screen<{ isFromPayment: boolean }, boolean>
}

declare module '../../app/screens' {
  interface Screens extends OwnScreens {}
}

/** All screens but the counter, which `openScreen` loads without this table. */
export const screens: LoadersOf<Omit<OwnScreens, 'PosLandingView'>> = {
  PosItemVariationListView: async () =>
    (await import('./landing/item_list/variation_pick_view')).VariationPickView,
  PosNoPriceItemView: async () => (await import('./landing/quick_sell/price_entry_view')).PriceEntryView,
  PosOrderCartView: async () => (await import('./cart_page/cart_page_view')).CartPageView,
  PosOrderCartItemEditView: async () => (await import('./cart_line/cart_line_view')).CartLineView,
  PosOrderUpdateCartView: async () => (await import('./placed_order/order_edit_view')).OrderEditView,
  PosOrderUpdateCartItemEditView: async () => (await import('./placed_order/order_line_view')).OrderLineView,
  CustomerListView: async () => (await import('./customer_list/customer_list_view')).CustomerListView,
  AddDiscountView: async () => (await import('./add_discount/add_discount_view')).AddDiscountView,
  PosOrderPaymentView: async () => (await import('./payment/payment_page_view')).PaymentPageView,
  PosOrderSuccessView: async () => (await import('./success/sale_success_view')).SaleSuccessView,
  PrinterSettingsView: async () => (await import('./printer/printer_settings_view')).PrinterSettingsView,
  PrinterConnectView: async () => (await import('./printer/printer_connect_view')).PrinterConnectView,
  PrinterSearchView: async () => (await import('./printer/printer_search_view')).PrinterSearchView,
  QRCodeView: async () => (await import('./own_qr/own_code_view')).OwnCodeView,
  QRCodeSliderView: async () => (await import('./own_qr/code_upload_view')).CodeUploadView,
}
