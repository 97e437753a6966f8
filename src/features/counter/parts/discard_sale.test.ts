import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../app/page_stack'
import { closeModule } from '../../../platform/method_channel'
import { Cart } from '../cart/cart'
import { SaleCustomer } from '../cart/sale'
import { saleOfOrder } from '../cart/sale_of_order'
import { CartPageState } from '../cart_page/cart_page_state'
import { CounterState } from '../landing/counter_state'
import { changedOrderForm } from '../orders/order_form'
import { OrderRepository } from '../orders/order_repository'
import { OrderPlacement } from '../payment/order_placement'
import type { PaymentMethod } from '../payment/payment'

const orders = new OrderRepository()
let backend: ReturnType<typeof playBackend>
let counter: Handle<boolean>
let state: CounterState

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  backend = playBackend()
  phone.preferences.clear()
  pageStack.remove(pageStack.entries.value)
  counter = pageStack.push<boolean>(() => null)
  state = new CounterState(counter, { isOrderUpdate: false, isQuickSellFirst: true })
  const { sale } = state
  sale.addQuickSellItem('', 4515)
  sale.setCustomer(Object.assign(new SaleCustomer(), { id: '501' }))
  new Cart().recount()
})

/** Pays and waits for the result. If the host never answers, only waits until the host was asked. */
async function pay(method: PaymentMethod, hostAnswer: unknown = 'sent', amount = 4515) {
  phone.answers[method] = hostAnswer
  const page = pageStack.push(() => null)
  const gateway = { method_name: 'shapla_bank' }
  const paying = new OrderPlacement(page, new Cart()).placePosOrder({ amount, method, gateway })
  if (hostAnswer instanceof Promise) await vi.waitFor(() => expect(phone.messages.at(-1)?.[0]).toBe(method))
  else await paying
  pageStack.remove(pageStack.entries.value.filter(entry => entry !== counter))
}

const failLink = () => pay('payment_link', null)

async function failCode() {
  await backend.answer({ path: 'v1/partners/qr-payments/generate-qr', status: 500 })
  await pay('qr_payment')
}

async function loseLink() {
  await backend.answer({ method: 'POST', path: 'pos/v1/orders', isLost: true })
  await failLink()
}

/** Presses back while a bank's code is loading. */
async function leaveCode() {
  const body = { qr: { qr_code: 'code' } }
  await backend.answer({ path: 'v1/partners/qr-payments/generate-qr', delay: 300, body })
  const paying = pay('qr_payment')
  await vi.waitFor(() => expect(new Cart().sale.orderId).toBeDefined())
  pageStack.back()
  await paying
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

async function clearPadAndLeave() {
  state.sale.removeQuickSellItem(new Cart().sale.products![0]!.skuId)
  pageStack.back()
  await counter.result
}

const countOrders = async () => (await orders.getList('1')).length

it.each<[string, fail: () => Promise<void>, drop: () => Promise<void>]>([
  ['the cart is emptied after a payment link failed', failLink, emptyCart],
  ['the counter is left after a payment link failed', failLink, leaveCounter],
  ['the counter is left with an empty pad after a payment link failed', failLink, clearPadAndLeave],
  ["the cart is emptied after a bank's code failed", failCode, emptyCart],
  ["the counter is left after the owner stopped waiting for a bank's code", leaveCode, leaveCounter],
  ['the cart is emptied after the reply to a payment link got lost', loseLink, emptyCart],
])('deletes the unpaid order when %s', async (_, fail, drop) => {
  const before = await countOrders()
  await fail()
  expect(await countOrders()).toBe(before + 1)
  await drop()
  expect(new Cart().lineCount).toBe(0)
  await closeModule()
  expect(await countOrders()).toBe(before)
})

const path = 'pos/v1/orders/*'

it.each<[string, goOn: (orderId: string) => unknown]>([
  ['whose next payment link is still being sent', () => pay('payment_link', new Promise(() => {}))],
  ['that the host may have sold in instalments', () => pay('emi', null)],
  [
    'whose goods were then sold on credit, if the back-end replies with a 500',
    async () => {
      await backend.answer({ method: 'PUT', path, isLost: true, status: 500 })
      await pay('cod', undefined, 0)
    },
  ],
  [
    'whose goods were sold on credit, if a payment link that was still being sent then fails',
    async () => {
      let fail = (_: null) => {}
      await pay('payment_link', new Promise(resolve => (fail = resolve)))
      await backend.answer({ method: 'PUT', path, isLost: true, status: 500 })
      await pay('cod', undefined, 0)
      fail(null)
      await vi.waitFor(() => expect(new Cart().sale.possiblePayments).toBe(1))
    },
  ],
  [
    'that was paid on another phone',
    id => orders.change(id, changedOrderForm(new Cart().sale, { amount: 100, method: 'cod' }).form),
  ],
  ["that can't be read", () => backend.answer({ method: 'GET', path, status: 500 })],
  [
    'that the owner may have seen in the sales book',
    () => state.menu.entries.find(({ key }) => key === 'bikrir_khata')!.open(),
  ],
  [
    'that is being edited',
    async id => {
      new Cart().replaceSale(saleOfOrder(await orders.getDetails(id)))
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

it('does not overwrite an order that the owner may have seen in the sales book with the next sale', async () => {
  await failLink()
  const cart = new Cart()
  const { orderId, products } = cart.sale
  state.menu.entries.find(({ key }) => key === 'bikrir_khata')!.open()
  pageStack.back()
  cart.removeLine(products![0]!)
  state.sale.addQuickSellItem('', 200)
  await pay('cod', undefined, 200)
  const [next] = await orders.getList('1')
  expect(next!.id).not.toBe(Number(orderId))
  expect((await orders.getDetails(orderId!)).price).toMatchObject({ discounted_price: '4515' })
})

it('places the order of a failed payment link again if the owner has deleted it in the sales book', async () => {
  await failLink()
  const { orderId } = new Cart().sale
  state.menu.entries.find(({ key }) => key === 'bikrir_khata')!.open()
  await orders.delete(orderId!)
  pageStack.back()
  await pay('payment_link')
  expect(await orders.findDetails(new Cart().sale.orderId!)).toBeDefined()
})
