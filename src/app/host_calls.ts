import type { PlatformConnection } from '../common/host/platform_connection'
import { AppPreference } from '../common/host/preferences/app_preference'
import { closeModule } from '../platform/method_channel'
import { openScreen } from './open_screen'
import type { Handle } from './page_stack'

/** Starts to answer the host's calls: each opens one screen, and leaving that screen closes the module. */
export function answerHostCalls(connection: PlatformConnection) {
  return connection.setMethodCallHandler(method => {
    const call = Object.hasOwn(hostCalls, method) ? hostCalls[method] : hostCalls.to_accounting
    return call?.(connection)
  })
}

type HostCall = (connection: PlatformConnection) => unknown

const clearData: HostCall = connection => {
  connection.clearData().catch(error => console.error(error))
}

const paymentJourney: HostCall = () => closesModule(openScreen('PaymentJourney'))

/** By method name. A name that isn't listed opens the accounting home. */
const hostCalls: Record<string, HostCall> = {
  to_accounting: () => closesModule(openScreen('AccountingHomeLanding')),
  to_accounting_income_entry: () => closesModule(openScreen('IncomeEntry')),
  to_accounting_expense_entry: () => closesModule(openScreen('ExpenseEntry')),
  to_accounting_transfer_entry: () => closesModule(openScreen('TransferEntry')),
  to_pos: () => openSaleLanding(true),
  to_pos_list: () => openSaleLanding(false),
  to_stock_list: () =>
    closesModule(openScreen('StockView', { openOnCategoryTab: false, source: 'home_page' })),
  to_pos_category_list: () =>
    closesModule(openScreen('StockView', { openOnCategoryTab: true, source: 'home_page' })),
  to_web_store: async () => {
    const isInitiated = await AppPreference.getBool()
    closesModule(openScreen(isInitiated ? 'WebStoreDashboardView' : 'WebStoreOnBoardView'))
  },
  to_history_list: () => closesModule(openScreen('PosOrderListLandingView')),
  clear_db: clearData,
  [import.meta.env.VITE_CLEAR_DATA_NAME]: clearData,
  to_history_details: () => {
    // Above whatever else the host opens with the same tap.
    setTimeout(() => {
      closesModule(openScreen('PosOrderDetails', { pageName: 'home_page' }, { name: '/order_details' }))
    }, 500)
  },
  to_product_add: () => closesModule(openScreen('AddProductView', { source: 'home_page' })),
  to_payment_system: paymentJourney,
  to_merchant_application: paymentJourney,
  to_payment_setup: paymentJourney,
  to_business_profile: () => closesModule(openScreen('PaymentJourney', { toBusinessProfile: true })),
  to_ekyc: connection => {
    openScreen('EkycJourney').result.then(status => {
      const outcome = status === 'SUCCESS' ? 'success' : status === 'PENDING' ? 'pending' : 'failed'
      connection.navigateWithData('from_ekyc', outcome)
    })
  },
  digital_transaction_list: () => closesModule(openScreen('TransactionListView')),
  to_qr_item_list: () => {},
  to_mtb_details: connection =>
    goesHomeFirst(connection, openScreen('MtbDetailsView', {}, { name: 'Merchant List' })),
  to_account_transaction_details: connection =>
    goesHomeFirst(connection, openScreen('TransactionDetailsView', {}, { name: 'Transaction Details' })),
  to_account_transaction_list: connection =>
    goesHomeFirst(connection, openScreen('TransactionListView', {}, { name: 'Transaction List' })),
}

function openSaleLanding(isQuickSellFirst: boolean) {
  closesModule(
    openScreen('PosLandingView', { isOrderUpdate: false, isQuickSellFirst }, { name: '/pos_landing' }),
  )
}

/** Answers the host's call at once; the module closes when the page is left, whatever lies under it. */
function closesModule(page: Handle<unknown>) {
  page.result.then(closeModule)
}

/** For screens that a payment notification opened: the host goes to its home screen before it shows again. */
function goesHomeFirst(connection: PlatformConnection, page: Handle<unknown>) {
  page.result.then(() => {
    connection.navigateToHome()
    return closeModule()
  })
}
