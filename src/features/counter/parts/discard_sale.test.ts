import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import { sellInInstalments } from '../../../../sandbox/host/instalments'
import { makeToken } from '../../../../sandbox/token'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../app/page_stack'
import { closeModule } from '../../../platform/method_channel'
import { OrderDetailsState } from '../../sales_book/order_details/order_details_state'
import { Cart } from '../cart/cart'
import { Sale, SaleCustomer } from '../cart/sale'
import { saleOfOrder } from '../cart/sale_of_order'
import { CartPageState } from '../cart_page/cart_page_state'
import { CounterState } from '../landing/counter_state'
import { changedOrderForm, newOrderForm } from '../orders/order_form'
import { OrderRepository } from '../orders/order_repository'
import { OrderPlacement } from '../payment/order_placement'
import type { PaymentMethod } from '../payment/payment'
import { discardSale } from './discard_sale'

const orders = new OrderRepository()
let backend: ReturnType<typeof playBackend>
let counter: Handle<boolean>

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  backend = playBackend()
  phone.preferences.clear()
  const sale = openCounter()
  sale.addQuickSellItem('', 4515)
  sale.setCustomer(Object.assign(new SaleCustomer(), { id: '501' }))
  new Cart().recount()
})

function openCounter() {
  pageStack.remove(pageStack.entries.value)
  counter = pageStack.push<boolean>(() => null)
  return new CounterState(counter, { isOrderUpdate: false, isQuickSellFirst: true }).sale
}

/** Pays and waits for the result. If the host never answers, only waits until the host was asked. */
async function pay(method: PaymentMethod, hostAnswer: unknown = 'sent') {
  phone.answers[method] = hostAnswer
  const page = pageStack.push(() => null)
  const gateway = { method_name: 'shapla_bank' }
  const paying = new OrderPlacement(page, new Cart()).placePosOrder({ amount: 4515, method, gateway })
  if (hostAnswer instanceof Promise) await vi.waitFor(() => expect(phone.messages.at(-1)?.[0]).toBe(method))
  else await paying
  pageStack.remove(pageStack.entries.value.filter(entry => entry !== counter))
}

const failLink = () => pay('payment_link', null)

async function failCode() {
  await backend.answer({ path: 'v1/partners/qr-payments/generate-qr', status: 500 })
  await pay('qr_payment')
}

async function failCash() {
  await failLink()
  await backend.answer({ method: 'PUT', path: 'pos/v1/orders/*', status: 500 })
  await pay('cod')
}

async function say(page: Handle<unknown>) {
  await vi.waitFor(() => expect(pageStack.top.value?.kind).toBe('dialog'))
  ;(pageStack.top.value as Handle<unknown>).close(true)
  await page.result
}

async function emptyCart() {
  const page = pageStack.push(() => null)
  new CartPageState(page).menu.value.at(-1)!.open?.()
  await say(page)
}

async function leaveCounter() {
  pageStack.back()
  await say(counter)
}

/** Erases a sale whose order got no reply, and closes the module before the order can be deleted. */
async function leaveLostOrder() {
  await backend.answer({ method: 'POST', path: 'pos/v1/orders', isLost: true })
  await failLink()
  phone.isConnected = false
  await leaveCounter()
  await closeModule()
  phone.isConnected = true
}

it.each<[string, fail: () => Promise<void>, drop: () => Promise<void>]>([
  ['the cart is emptied after a payment link failed', failLink, emptyCart],
  ['the counter is left after a payment link failed', failLink, leaveCounter],
  ["the cart is emptied after a bank's code failed", failCode, emptyCart],
  ['the cart is emptied after the cash for it got a 500', failCash, emptyCart],
])('deletes the unpaid order when %s', async (_, fail, drop) => {
  await fail()
  const { orderId } = new Cart().sale
  expect(await orders.findDetails(orderId!)).toBeDefined()
  await drop()
  expect(new Cart().lineCount).toBe(0)
  await closeModule()
  expect(await orders.findDetails(orderId!)).toBeUndefined()
})

it.each([
  ['even if its reply was lost', { isLost: true }, 0],
  ['even if the order arrives late', { status: 0 }, 108_000],
])('deletes the order of a failed payment link, %s', async (_, fate, sentAgo) => {
  const before = (await orders.getList('1')).length
  await backend.answer({ method: 'POST', path: 'pos/v1/orders', ...fate })
  await failLink()
  const { sale } = new Cart()
  const { form } = newOrderForm(sale, { amount: 0, method: 'payment_link' })
  const sentAt = sale.lastAttempt!.sentAt - sentAgo
  Object.assign(sale.lastAttempt!, { sentAt, givenUpAt: sentAt + 50_000 })
  await emptyCart()
  await closeModule()
  if (sentAgo) await orders.place(form)
  await vi.waitFor(async () => expect(await orders.getList('1')).toHaveLength(before), 10_000)
})

it.each([
  ['a payment link without a reply', true, 0],
  ['a payment link from two hours before', false, 7_200_000],
])('deletes the order of %s later if the phone has no network at first', async (_, isLost, age) => {
  const before = (await orders.getList('1')).length
  if (isLost) await backend.answer({ method: 'POST', path: 'pos/v1/orders', isLost })
  await failLink()
  new Cart().sale.lastAttempt!.sentAt -= age
  const later = vi.spyOn(globalThis, 'setTimeout')
  phone.isConnected = false
  await emptyCart()
  await closeModule()
  phone.isConnected = true
  const [retry] = later.mock.calls.findLast(([, delay]) => delay === 15_000)!
  retry()
  await vi.waitFor(async () => expect(await orders.getList('1')).toHaveLength(before))
})

it('deletes the order at the next start if leaving the counter has closed the module', async () => {
  const before = (await orders.getList('1')).length
  await leaveLostOrder()
  openCounter()
  await vi.waitFor(async () => expect(await orders.getList('1')).toHaveLength(before), 10_000)
})

const path = 'pos/v1/orders/*'

it.each([
  ['keeps an order whose cash arrives after the sale was erased', true],
  ['deletes an order whose cash never arrives', false],
])('%s', async (_, arrives) => {
  await failLink()
  await backend.answer({ method: 'PUT', path, status: 0 })
  await pay('cod')
  const { sale } = new Cart()
  const sentAt = Date.now() - 108_000
  Object.assign(sale.lostChange!, { sentAt, givenUpAt: sentAt + 50_000 })
  await emptyCart()
  const { form } = changedOrderForm(sale, { amount: 4515, method: 'cod' })
  if (arrives) await orders.change(sale.orderId!, form)
  await vi.waitFor(() => expect(phone.preferences.get('unwanted_orders')).toBe('[]'))
  expect(Boolean(await orders.findDetails(sale.orderId!))).toBe(arrives)
})

it('keeps the order of an erased sale that the owner goes on with in the sales book', async () => {
  await leaveLostOrder()
  const [{ id } = {}] = await orders.getList('1')
  const book = new OrderDetailsState(
    pageStack.push(() => null),
    { orderId: String(id), pageName: 'home_page' },
  )
  await book.order.load()
  await book.collectDue(book.order.value.value!)
  openCounter()
  await vi.waitFor(() => expect(phone.preferences.get('unwanted_orders')).toBe('[]'))
  expect(await orders.findDetails(String(id))).toBeDefined()
})

it("keeps the host's order for instalments when an equal sale is erased", async () => {
  await backend.answer({ method: 'POST', path: 'pos/v1/orders', status: 0 })
  await failLink()
  const erased = new Cart().sale
  const equal = Object.assign(new Sale(), erased, { lastAttempt: undefined })
  new Cart().replaceSale(equal)
  await pay('emi', (sale: string) => sellInInstalments(sale, makeToken(60)))
  await discardSale(erased)
  await closeModule()
  expect(await orders.findDetails(equal.orderId!)).toBeDefined()
})

it.each<[string, goOn: (orderId: string) => unknown]>([
  ['whose next payment link is still being sent', () => pay('payment_link', new Promise(() => {}))],
  ['that the host may have sold in instalments', () => pay('emi', null)],
  [
    'that was paid on another phone',
    id => orders.change(id, changedOrderForm(new Cart().sale, { amount: 100, method: 'cod' }).form),
  ],
  ["that can't be read", () => backend.answer({ method: 'GET', path, status: 500 })],
  [
    'whose payment link was sent from the sales book',
    async id => {
      await new Cart().takeUpOrder(await orders.getDetails(id))
      await pay('payment_link')
    },
  ],
  [
    'that is being edited',
    async id => {
      const edited = saleOfOrder(await orders.getDetails(id))
      new Cart().replaceSale(Object.assign(edited, { pendingPayments: 0 }))
    },
  ],
])('does not delete an order %s', async (_, goOn) => {
  await failLink()
  const { orderId } = new Cart().sale
  await goOn(orderId!)
  await emptyCart()
  await closeModule()
  expect(await orders.findDetails(orderId!)).toBeDefined()
})
