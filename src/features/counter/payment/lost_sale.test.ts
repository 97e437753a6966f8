import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import { hangNextChange } from '../../../../tests/hanging_line'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { closeModule } from '../../../platform/method_channel'
import { StoreRepository } from '../../online_store/data/store_repository'
import { OrderDetailsState } from '../../sales_book/order_details/order_details_state'
import { Cart } from '../cart/cart'
import { Sale, SaleCustomer } from '../cart/sale'
import { sendOfflineSales } from '../offline_sales/send_offline_sales'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { changedOrderForm, newOrderForm } from '../orders/order_form'
import { OrderRepository } from '../orders/order_repository'
import { OrderPlacement } from './order_placement'
import type { PaymentMethod } from './payment'

const cart = new Cart()
const orders = new OrderRepository()
let backend: ReturnType<typeof playBackend>
let before: number

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  backend = playBackend()
  // Otherwise a sale with a lost reply would wait on the phone, as without a network.
  await new StoreRepository().editSettings({ isWebstorePublished: 1 })
  pageStack.remove(pageStack.entries.value)
  before = (await orders.getList('1')).length
  cart.clear()
  sell(500)
})

function sell(price: number) {
  const line = cart.sellEntry({ name: `for ${price}`, price, vatPercentage: 0 })
  cart.recount()
  return line
}

const pay = (amount = 500, method: PaymentMethod = 'cod') =>
  new OrderPlacement(
    pageStack.push(() => null),
    cart,
  ).placePosOrder({ amount, method })

const loseAnswer = (method: 'POST' | 'PUT' = 'POST') =>
  backend.answer({ method, path: 'pos/v1/orders*', isLost: true })

async function openBook(id: number | undefined) {
  const book = new OrderDetailsState(
    pageStack.push(() => null),
    { orderId: String(id), pageName: 'home_page' },
  )
  await book.order.load()
  return book
}

/** Returns the orders that were placed since the test began, newest first. */
async function placed() {
  const rows = await orders.getList('1')
  return Promise.all(rows.slice(0, rows.length - before).map(({ id }) => orders.getDetails(String(id))))
}

it('records no more than the bill as paid after a retry with fewer lines and too much cash', async () => {
  const fan = sell(1000)
  await loseAnswer()
  await pay(1500)
  cart.removeLine(fan)
  cart.recount()
  await pay(1000)
  expect(await placed()).toMatchObject([{ price: { discounted_price: '500', paid: '500' } }])
})

it('places only one order if the back-end replies with a 500 to it and to the search for it', async () => {
  await backend.answer({ method: 'POST', path: 'pos/v1/orders', isLost: true, status: 500 })
  await backend.answer({ method: 'GET', path: 'pos/v1/orders', status: 500 })
  for (let tap = 0; tap < 3; tap += 1) await pay()
  expect(await placed()).toHaveLength(1)
})

it('places a sale once if the search for its order and the next attempt are both refused', async () => {
  await loseAnswer()
  await backend.answer({ method: 'GET', path: 'pos/v1/orders', status: 403 })
  await pay()
  await backend.answer({ method: 'POST', path: 'pos/v1/orders', status: 422 })
  await pay()
  await pay()
  expect(await placed()).toHaveLength(1)
})

it('refunds the cash of a lost order only once if the refund may still arrive when the owner taps again', async () => {
  cart.setCustomer(Object.assign(new SaleCustomer(), { id: '501' }))
  await loseAnswer()
  await pay()
  const [lost] = await placed()
  const change = { sentAt: Date.now() - 108_000, givenUpAt: Date.now() - 70_000 }
  Object.assign(cart.sale.lastAttempt!, { orderId: String(lost!.id), change })
  phone.answers.payment_link = 'sent'
  const paying = pay(500, 'payment_link')
  await orders.change(String(lost!.id), changedOrderForm(cart.sale, { amount: -500, method: 'cod' }).form)
  await paying
  expect(await placed()).toMatchObject([{ price: { discounted_price: '500', paid: '0' } }])
})

it('leaves no due if the sales book has paid back a part of a lost order before the owner pays again', async () => {
  const { form } = changedOrderForm(cart.sale, { amount: -1000, method: 'cod' })
  sell(1000)
  await loseAnswer()
  await pay(1500)
  const [lost] = await placed()
  await openBook(lost!.id)
  await orders.change(String(lost!.id), form)
  sell(20)
  await pay(1520)
  expect(await placed()).toMatchObject([{ price: { discounted_price: '1520', paid: '1520' } }])
})

it('finds the order of a quick sale even if the back-end has trimmed the product name', async () => {
  cart.sale.products![0]!.productName = 'চা '
  await loseAnswer()
  await pay()
  sell(20)
  await pay(520)
  expect(await placed()).toMatchObject([{ price: { discounted_price: '520', paid: '520' } }])
})

it('updates the order after a lost reply if the owner corrects the price of its only line', async () => {
  await loseAnswer()
  await pay()
  cart.sellEntry({ price: 450, vatPercentage: 0 }, cart.sale.products![0]!.skuId)
  cart.recount()
  await pay(450)
  expect(await placed()).toMatchObject([{ price: { discounted_price: '450', paid: '450' } }])
})

it('recognises the line of a quick sale that was sent with a wholesale price', async () => {
  cart.sale.products![0]!.wholeSalePrice = 400
  cart.setWholesale(true)
  await loseAnswer()
  await pay(400)
  sell(20)
  await pay(420)
  expect(await placed()).toMatchObject([{ price: { discounted_price: '420', paid: '420' } }])
})

it('places a new order when the lost one was deleted in the sales book', async () => {
  await loseAnswer()
  await pay()
  sell(20)
  await loseAnswer('PUT')
  await pay(520)
  const [lost] = await placed()
  await orders.delete(String(lost!.id))
  await pay(520)
  expect(await placed()).toMatchObject([{ price: { discounted_price: '520', paid: '520' } }])
})

it('removes a sent sale from the queue before the module closes', async () => {
  const { remove } = WaitingSales.prototype
  const steps: string[] = []
  let goOn = () => {}
  const pause = new Promise<void>(resolve => {
    goOn = resolve
  })
  vi.spyOn(WaitingSales.prototype, 'remove').mockImplementationOnce(async function (this: WaitingSales, key) {
    await pause
    await remove.call(this, key)
    steps.push('removed')
  })
  await pay()
  const closing = closeModule().then(() => steps.push('closed'))
  await placed()
  goOn()
  await closing
  expect(steps).toEqual(['removed', 'closed'])
})

it('stores a paid sale on the phone while it looks for the lost order', async () => {
  await backend.answer({ method: 'POST', path: 'pos/v1/orders', status: 0 })
  await pay()
  const queue = new WaitingSales()
  expect(await queue.count()).toBe(0)
  const { fetch } = globalThis
  let goOn = () => {}
  const pause = new Promise<void>(resolve => {
    goOn = resolve
  })
  vi.stubGlobal('fetch', (url: string, options: RequestInit) => pause.then(() => fetch(url, options)))
  const paying = pay()
  await vi.waitFor(async () => expect(await queue.count()).toBe(1))
  goOn()
  await paying
  await vi.waitFor(async () => expect(await queue.count()).toBe(0))
  expect(await placed()).toHaveLength(1)
})

it('does not mistake an equal order for the lost one, even if it arrived a minute late', async () => {
  const { form, json } = newOrderForm(cart.sale, { amount: 500, method: 'cod' })
  const id = Number(await orders.place(form))
  const queue = new WaitingSales()
  await queue.placedOrders.add({ id, sentAt: Date.now() - 55_000 })
  const lastAttempt = { json, total: 500, sentAt: Date.now(), givenUpAt: Date.now() }
  const paid = { paidAmount: 500, paymentMethod: 'cod', lastAttempt }
  await queue.add(Object.assign(new Sale(), cart.sale, paid))
  await sendOfflineSales(() => undefined)
  expect(await placed()).toHaveLength(2)
})

it('finds an order that arrived long after the phone had given up the request', async () => {
  const { form, json } = newOrderForm(cart.sale, { amount: 500, method: 'cod' })
  await orders.place(form)
  const sentAt = Date.now() - 62_000
  const lastAttempt = { json, total: 500, sentAt, givenUpAt: sentAt + 38_000 }
  const paid = { paidAmount: 500, paymentMethod: 'cod', lastAttempt }
  await new WaitingSales().add(Object.assign(new Sale(), cart.sale, paid))
  await sendOfflineSales(() => undefined)
  expect(await placed()).toHaveLength(1)
})

it('matches a lost order with the waiting sale that placed it, not with a later equal sale', async () => {
  await loseAnswer()
  await pay()
  await new WaitingSales().add(
    Object.assign(new Sale(), cart.sale, { paidAmount: 500, paymentMethod: 'cod' }),
  )
  const [lost] = await placed()
  cart.clear()
  sell(500)
  await pay()
  await openBook(lost!.id)
  await sendOfflineSales(() => undefined)
  expect(await placed()).toHaveLength(2)
})

it.each([
  ['the owner pays again', false],
  ['the waiting sale is sent', true],
])('finds a lost order that was changed in the sales book when %s', async (_, isWaiting) => {
  await loseAnswer()
  await pay()
  const paid = Object.assign(new Sale(), cart.sale, { paidAmount: 500, paymentMethod: 'cod' })
  if (isWaiting) await new WaitingSales().add(paid)
  const [lost] = await placed()
  const book = await openBook(lost!.id)
  await book.setCustomer(Object.assign(new SaleCustomer(), { id: '501' }))
  await (isWaiting ? sendOfflineSales(() => undefined) : pay())
  expect(await placed()).toMatchObject([{ customer: { id: '501' }, price: { paid: '500' } }])
})

it('books a due once if its payment arrives after the owner has opened the order again', async () => {
  const open = async () => cart.takeUpOrder(await orders.getDetails('1'))
  await open()
  const arrive = hangNextChange(50)
  await pay(200)
  await open()
  await arrive()
  await pay(200)
  expect(await orders.getDetails('1')).toMatchObject({ price: { paid: '400' } })
})
