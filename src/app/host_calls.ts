import { Owner } from '../common/host/owner'
import type { PlatformConnection } from '../common/host/platform_connection'
import { hasOpenedDashboard } from '../features/online_store/dashboard_opened'
import { closeModule } from '../platform/method_channel'
import { openScreen } from './open_screen'
import { type Handle, pageStack } from './page_stack'

/** Handles the host's calls. Each call opens one screen, and leaving that screen closes the module. */
export function answerHostCalls(connection: PlatformConnection) {
  Owner.onSignOut = resetForNextOwner
  Owner.loadClearOwnerData = async () => (await import('./clear_owner_data')).clearOwnerData
  return connection.setMethodCallHandler(method => {
    // `getData` compares the owner's id. If another owner has signed in, the last owner's data is deleted,
    // even without a network.
    void connection.getData('get_user_id')
    const call = Object.hasOwn(hostCalls, method) ? hostCalls[method] : hostCalls.to_accounting
    return call?.(connection)
  })
}

type HostCall = (connection: PlatformConnection) => unknown

const clearData: HostCall = connection => {
  connection.clearData().catch(error => console.error(error))
}

/** Asks the host how far the merchant's application is, then opens the matching page of digital payments. */
const paymentJourney =
  (toBusinessProfile: boolean): HostCall =>
  connection =>
    show(
      () => ({ result: startPaymentJourney(connection, toBusinessProfile) }),
      hasBegun => hasBegun && closeModule(),
    )

/** The handlers by method name. A name that isn't listed opens the accounting home. */
const hostCalls: Record<string, HostCall> = {
  to_accounting: () => show(() => openScreen('AccountingHomeLanding')),
  to_accounting_income_entry: () => show(() => openScreen('IncomeEntry')),
  to_accounting_expense_entry: () => show(() => openScreen('ExpenseEntry')),
  to_accounting_transfer_entry: () => show(() => openScreen('TransferEntry')),
  to_pos: () => openSaleLanding(true),
  to_pos_list: () => openSaleLanding(false),
  to_stock_list: () => show(() => openScreen('StockView', { openOnCategoryTab: false, source: 'home_page' })),
  to_pos_category_list: () =>
    show(() => openScreen('StockView', { openOnCategoryTab: true, source: 'home_page' })),
  to_web_store: () => show(() => ({ result: openWebStore() })),
  to_history_list: () => show(() => openScreen('PosOrderListLandingView')),
  clear_db: clearData,
  [import.meta.env.VITE_CLEAR_DATA_NAME]: clearData,
  to_history_details: () => {
    // The host may open another screen with the same tap. The delay puts the order details above that screen.
    setTimeout(() => {
      show(() => openScreen('PosOrderDetails', { pageName: 'home_page' }))
    }, 500)
  },
  to_product_add: () => show(() => openScreen('AddProductView', { source: 'home_page' })),
  to_payment_system: paymentJourney(false),
  to_merchant_application: paymentJourney(false),
  to_payment_setup: paymentJourney(false),
  to_business_profile: paymentJourney(true),
  to_ekyc: connection => {
    show(
      () => openScreen('EkycJourney'),
      status => {
        const outcome = status === 'SUCCESS' ? 'success' : status === 'PENDING' ? 'pending' : 'failed'
        connection.sendData('from_ekyc', outcome)
      },
    )
  },
  digital_transaction_list: () => show(() => openScreen('TransactionListView')),
  to_qr_item_list: () => {},
  to_mtb_details: connection => openFromNotification(connection, () => openScreen('MtbDetailsView')),
  to_account_transaction_details: connection =>
    openFromNotification(connection, () => openScreen('TransactionDetailsView')),
  to_account_transaction_list: connection =>
    openFromNotification(connection, () => openScreen('TransactionListView')),
}

function openSaleLanding(isQuickSellFirst: boolean) {
  show(() => openScreen('PosLandingView', { isOrderUpdate: false, isQuickSellFirst }))
}

/** Opens the store's dashboard, or the checklist if the owner has never been on the dashboard. */
async function openWebStore() {
  const owner = Owner.current
  const isDashboardKnown = await hasOpenedDashboard()
  if (!owner.hasSignedOut) {
    await openScreen(isDashboardKnown ? 'WebStoreDashboardView' : 'WebStoreOnBoardView').result
  }
}

async function startPaymentJourney(connection: PlatformConnection, toBusinessProfile: boolean) {
  const owner = Owner.current
  const journeys = await import('../features/payments/payment_journey')
  return !owner.hasSignedOut && new journeys.PaymentJourney(connection).start({ toBusinessProfile })
}

/** Opens a screen for a payment notification. The host goes to its home screen before the module closes. */
function openFromNotification(connection: PlatformConnection, open: () => Handle<unknown>) {
  show(open, () => {
    void connection.navigateToHome()
    return closeModule()
  })
}

/**
 * For each open screen that the host has requested: the function that opens it again, lowest screen first.
 */
const shown = new Set<() => void>()
let clearing: Promise<unknown> | undefined

/**
 * Opens a screen without waiting for it, so that the host gets its answer at once. Closes the module when the
 * screen is left, even if other pages are open below it.
 */
function show<Result>(
  open: () => Pick<Handle<Result>, 'result'>,
  whenLeft: (result: Result | undefined) => unknown = closeModule,
) {
  const begin = async () => {
    const owner = Owner.current
    const result = await open().result
    // `resetForNextOwner` has opened the screen again for the next owner, who hasn't left it yet.
    if (owner.hasSignedOut) return
    shown.delete(begin)
    whenLeft(result)
  }
  shown.add(begin)
  if (!clearing) void begin()
}

/**
 * Closes all pages when the owner has left, so that the next owner can't see or continue them. Then waits for
 * `dataDeleted` and reopens the screens that the host has requested. After a logout it reopens none: the host
 * shows its own screen.
 */
async function resetForNextOwner(dataDeleted: Promise<unknown>, isNextExpected: boolean) {
  pageStack.clear()
  if (!isNextExpected) shown.clear()
  const all = Promise.allSettled([clearing, dataDeleted])
  clearing = all
  await all
  if (clearing !== all) return
  clearing = undefined
  for (const begin of [...shown]) begin()
}
