/*
 * Plays sales through the landing presenter with a real page stack and an in-memory IndexedDB,
 * which has to be installed before the repositories are loaded. The tests prepare or inspect the
 * sale through a repository of their own, which works on the same cart as the presenter's. What
 * the presenter tells its view is gathered in shown and newSales.
 */
import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import '../../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../../app/page_stack'
import { NavigationRoute } from '../../../../common/events/navigation_route'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { PosOrderDbRepository } from '../../data_layer/order_journey/pos_order_db_repository'
import { PosOrderDiscount, PosOrderJourney } from '../../data_layer/order_journey/pos_order_journey'
import { PosOrderProduct } from '../../data_layer/order_journey/pos_order_product'
import { PosLandingPresenter } from './pos_landing_presenter'

const cart = new PosOrderDbRepository()
let page: Handle<boolean>
let shown: { count?: number; amount?: number }
let newSales: number

beforeEach(() => {
  // Closes from the top down, over a copy, because closing changes the list that is being walked.
  for (const entry of [...pageStack.entries.value].reverse()) entry.close()
  page = pageStack.push<boolean>(() => null)
  shown = {}
  newSales = 0
})

const open = (isOrderUpdate = false) =>
  new PosLandingPresenter(
    {
      // Count and amount arrive in separate calls and are merged into one object, so that a test
      // can compare both at once.
      notifyCartItem: count => Object.assign(shown, { count }),
      notifyTotalAmount: amount => Object.assign(shown, { amount }),
      notifyCustomer: () => {},
      notifyNewSale: () => {
        newSales += 1
      },
    },
    page,
    isOrderUpdate,
  )

const line = (quantity: number) =>
  Object.assign(new PosOrderProduct(), { skuId: '7', discountedPrice: 100, quantity })

// One line of 0.5 at 100 gives an amount of 50, yet a count of 1, since lines are counted and not
// units.
it('shows the way to the cart also for half a kilogram', async () => {
  const counter = open()
  await counter.initDatabaseInitially()
  await cart.setWholeOrderJourney(Object.assign(new PosOrderJourney(), { products: [line(0.5)] }))
  await counter.updateUiElements()
  expect(shown).toEqual({ count: 1, amount: 50 })
})

// The 2 units and the 200 already paid belong to the placed order, so only the new item shows: 1
// and 30. The presenter doesn't wait for its own refresh of the view, hence the waitFor.
it('adds to a placed order: shows what is new, and leads back to the order', async () => {
  const order = { products: [line(2)], isOrderUpdate: true, initialQuantity: 2, previousPaidAmount: 200 }
  await cart.setWholeOrderJourney(Object.assign(new PosOrderJourney(), order))
  const counter = open(true)
  await counter.initDatabaseInitially()
  await counter.addQuickSellItem('', 30)
  await vi.waitFor(() => expect(shown).toEqual({ count: 1, amount: 30 }))
  await counter.navigateToPayment()
  expect(await page.result).toBe(true)
})

// 100 and 20 less a discount of 50 can be paid, but once the 100 is removed, 20 - 50 leaves -30.
// The counter then stays on top and one toast appears.
it('takes no bill below zero to the payment', async () => {
  const counter = open()
  await counter.initDatabaseInitially()
  const skuId = await counter.addQuickSellItem('', 100)
  await counter.addQuickSellItem('', 20)
  await cart.updateOrderDiscount(Object.assign(new PosOrderDiscount(), { discountAmount: 50 }))
  await counter.removeLastItemIntoDatabase(skuId)
  await counter.navigateToPayment()
  expect(pageStack.top.value).toBe(page)
  expect(ToastUtils.instance.toasts.value).toHaveLength(1)
})

// Coming back from the first sale starts a timer of 2000 ms that resets the flag. In the second
// round the clock passes that point after the flag was set again. Had the timer not been cancelled
// on leaving the counter, the second sale would go unnoticed and newSales would stay at 1.
it('begins the next sale after each one, however quickly they follow', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const counter = open()
  for (const sale of [1, 2]) {
    await counter.addQuickSellItem('', 100)
    const paying = counter.navigateToPayment()
    await vi.waitUntil(() => pageStack.top.value !== page)
    NavigationRoute.posLandingHaveToUpdate = true
    vi.advanceTimersByTime(2000)
    pageStack.back()
    await paying
    expect([newSales, cart.getProductsCount()]).toEqual([sale, 0])
  }
  vi.useRealTimers()
})
