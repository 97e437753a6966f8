import type { LoadersOf, Screen } from '../../app/screens'
import type { DiscountData } from '../catalogue/data/discount_data'
import type { Product } from '../catalogue/data/product'
import type { Sale } from './cart/sale'
import type { SaleLine } from './cart/sale_line'
import type { Contact } from './customer_list/contact'
import type { PrinterSettings } from './printer/printer_settings'

interface OwnScreens {
  /** True when it leads back to the placed order that is being edited. */
  PosLandingView: Screen<{ isOrderUpdate: boolean; isQuickSellFirst: boolean }, boolean>
  /** Each unit that was picked, as a product with that variation alone. */
  PosItemVariationListView: Screen<{ product: Product }, Product[]>
  /** The product with the price that was typed. */
  PosNoPriceItemView: Screen<{ product: Product }, Product>
  PosOrderCartView: Screen
  /** Edits a line of the current cart, not a copy of it. */
  PosOrderCartItemEditView: Screen<{ product: SaleLine }, 'Refresh'>
  /** The picked contact. The given one is on the order already and can't be picked again. */
  CustomerListView: Screen<{ customerId?: string }, Contact>
  /** Without a result the discount stays as it was. */
  AddDiscountView: Screen<
    { sellingPrice: number; isOrderDiscount: boolean; discountData?: DiscountData },
    DiscountData
  >
  /** Edits the placed order in the cart. */
  PosOrderUpdateCartView: Screen
  /** Edits a line of it; without a result the line stays as it was. */
  PosOrderUpdateCartItemEditView: Screen<{ product: SaleLine }, 'Refresh'>
  PosOrderPaymentView: Screen
  /** The key leads to the sale when it waits for a network. */
  PosOrderSuccessView: Screen<{ sale: Sale; waitingSaleKey?: number }>
  PrinterSettingsView: Screen
  /** True when a printer has been saved. */
  PrinterConnectView: Screen<{ printerData: PrinterSettings }, boolean>
  /** True when a printer has been saved. */
  PrinterSearchView: Screen<object, boolean>
  /** True when the customer has paid by the shop's own QR code. */
  QRCodeView: Screen<{ amount: number }, boolean>
  /** True for the payment, false for the page that shows the code; nothing when no new code was saved. */
  QRCodeSliderView: Screen<{ isFromPayment: boolean }, boolean>
}

declare module '../../app/screens' {
  interface Screens extends OwnScreens {}
}

/** All but the counter's, which `openScreen` loads without this table. */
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
