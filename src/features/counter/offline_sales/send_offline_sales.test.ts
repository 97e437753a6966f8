import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import '../../../../tests/played_phone'
import { Cart } from '../cart/cart'
import { Sale, SaleCustomer } from '../cart/sale'
import { changedOrderForm, newOrderForm } from '../orders/order_form'
import { OrderRepository } from '../orders/order_repository'
import { linkOrderToSale } from './link_order_to_sale'
import { sendOfflineSales } from './send_offline_sales'
import { WaitingSales } from './waiting_sales'

const orders = new OrderRepository()
const path = 'pos/v1/orders'
let backend: ReturnType<typeof playBackend>
let queue: WaitingSales
let before: number

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  backend = playBackend()
  queue = new WaitingSales()
  before = (await orders.getList('1')).length
})

/** Returns a quick sale with this price and this paid amount. */
function sold(price: number, paidAmount = price) {
  const cart = new Cart()
  cart.clear()
  cart.sellEntry({ name: 'চা', price, vatPercentage: 0 })
  cart.recount()
  const customer = Object.assign(new SaleCustomer(), { id: '501' })
  return Object.assign(new Sale(), cart.sale, { paidAmount, customer, paymentMethod: 'cod' })
}

const formOf = (sale: Sale) => newOrderForm(sale, { amount: sale.paidAmount!, method: 'cod' })

/** Marks the sale as sent over a hung connection. Its order may still arrive for `timeToArrive` ms. */
function hanging(sale: Sale, timeToArrive: number): Sale {
  const sentAt = Date.now() - 110_000 + timeToArrive
  sale.lastAttempt = { json: formOf(sale).json, total: sale.totalAmount, sentAt, givenUpAt: sentAt + 38_000 }
  return sale
}

const send = () => sendOfflineSales(() => undefined)

/** Returns the paid amount of each order that was placed since the test began, newest first. */
async function paid() {
  const rows = await orders.getList('1')
  const placed = rows.slice(0, rows.length - before).map(({ id }) => orders.getDetails(String(id)))
  return (await Promise.all(placed)).map(({ price }) => price?.paid)
}

it('sends the other sales if the back-end fails on some, and names these in the message', async () => {
  for (const price of [10, 20, 30]) await queue.add(sold(price))
  await backend.answer({ method: 'POST', path, status: 500, times: 2 })
  await expect(send()).rejects.toThrow('৳৩০: Server Error!\n৳২০: Server Error!')
  expect([await paid(), await queue.count()]).toEqual([['10'], 2])
})

it('stops after the first sale when the back-end is down', async () => {
  for (const price of [10, 20]) await queue.add(sold(price))
  await backend.answer({ path: '*', status: 500, times: 9 })
  await expect(send()).rejects.toThrow('Server Error!')
  expect((await backend.requests()).filter(({ method }) => method === 'POST')).toHaveLength(1)
})

it('sends the other sales first if the order of one may still arrive, then finds that order', async () => {
  await queue.add(sold(10))
  const late = hanging(sold(20), 2000)
  await queue.add(late)
  const run = send()
  await vi.waitFor(async () => expect(await paid()).toEqual(['10']))
  await orders.place(formOf(late).form)
  await run
  expect([await paid(), await queue.count()]).toEqual([['20', '10'], 0])
})

it('sends a new sale in the next run, while the last run still waits for a late order', async () => {
  await queue.add(hanging(sold(10), 5000))
  const waiting = vi.fn()
  const run = sendOfflineSales(() => undefined, waiting)
  await vi.waitFor(() => expect(waiting).toHaveBeenCalled())
  await queue.add(sold(20))
  void send()
  await vi.waitFor(async () => expect(await paid()).toEqual(['20']))
  await run
  expect(await paid()).toEqual(['10', '20'])
})

it.each([
  ['if the sales are equal', 50],
  ['if one of the sales is unpaid', 0],
])('finds the order of each sale after two lost replies, %s', async (_, paidOfLate) => {
  await queue.add(sold(50))
  await backend.answer({ method: 'POST', path, isLost: true })
  await expect(send()).rejects.toThrow()
  const late = hanging(sold(50, paidOfLate), 2000)
  await queue.add(late)
  const run = send()
  await vi.waitFor(async () => expect(await queue.count()).toBe(1))
  await orders.place(formOf(late).form)
  await run
  expect(await paid()).toEqual([String(paidOfLate), '50'])
})

it('finds the late orders of two equal sales after the sales book has shown one of them', async () => {
  const [first, second] = [hanging(sold(50), 0), hanging(sold(50), 2000)]
  for (const sale of [first, second]) await queue.add(sale)
  const id = await orders.place(formOf(first).form)
  await linkOrderToSale(await orders.getDetails(id))
  const run = send()
  await vi.waitFor(async () => expect(await queue.count()).toBe(1))
  await orders.place(formOf(second).form)
  await run
  expect(await paid()).toEqual(['50', '50'])
})

it('books two equal sales although the sales book shows the order of one before its reply', async () => {
  const first = sold(50)
  const sentAt = Date.now() - 500
  first.lastAttempt = { json: formOf(first).json, total: 50, sentAt, givenUpAt: sentAt + 100 }
  await queue.add(first)
  await queue.add(sold(50))
  await backend.answer({ method: 'POST', path, delay: 500 })
  const run = send()
  await vi.waitFor(async () => expect(await paid()).toHaveLength(1))
  const [order] = await orders.getList('1')
  await linkOrderToSale(await orders.getDetails(String(order!.id)))
  await run
  expect(await paid()).toEqual(['50', '50'])
})

it('adds the payment if an earlier attempt has placed the order without it', async () => {
  const sale = sold(50)
  await orders.place(formOf(sold(50, 0)).form)
  await queue.add(hanging(sale, 0))
  await send()
  expect(await paid()).toEqual(['50'])
})

it('books the payment again if an earlier change of the order arrives late and takes it back', async () => {
  await queue.add(sold(10))
  const sale = sold(50)
  const orderId = await orders.place(formOf(sale).form)
  const change = { sentAt: Date.now() - 108_000, givenUpAt: Date.now() - 70_000 }
  sale.lastAttempt = { ...change, json: formOf(sale).json, total: 50, orderId, change }
  await queue.add(sale)
  const run = send()
  await vi.waitFor(async () => expect(await paid()).toEqual(['10', '50']))
  await orders.change(orderId, changedOrderForm(sale, { amount: -50, method: 'cod' }).form)
  await run
  expect(await paid()).toEqual(['10', '50'])
})

it('finds an order that the owner opens and edits in the sales book during the search', async () => {
  const sale = hanging(sold(50), 0)
  const id = await orders.place(formOf(sale).form)
  await queue.add(sale)
  await backend.answer({ method: 'GET', path, delay: 500 })
  const run = send()
  const searches = async () => (await backend.requests()).filter(request => request.path.endsWith(path))
  await vi.waitFor(async () => expect((await searches()).at(-1)?.method).toBe('GET'))
  await linkOrderToSale(await orders.getDetails(id))
  const customer = Object.assign(new SaleCustomer(), { id: '502' })
  await orders.change(id, changedOrderForm({ ...sale, customer }, { amount: 0, method: 'cod' }).form)
  await run
  expect(await paid()).toEqual(['50'])
})
