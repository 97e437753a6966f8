import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import { Backend } from '../../../../sandbox/backend/backend'
import { makeToken } from '../../../../sandbox/token'
import { phone } from '../../../../tests/played_phone'
import { told } from '../../../../tests/told'
import { pageStack } from '../../../app/page_stack'
import { AppConfig } from '../../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../../common/api/configurations/flavor_configuration'
import { knownFailures } from '../../../common/api/known_failures'
import { Cart } from '../cart/cart'
import { Sale, SaleCustomer } from '../cart/sale'
import { SaleLine } from '../cart/sale_line'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { saleWaitsMessage } from '../parts/sale_waits'
import { SaleSuccessState } from './sale_success_state'

type Work = (lock: object) => Promise<unknown>

const customer = (id: string) => Object.assign(new SaleCustomer(), { id })

/** The first order of the simulated shop, with its customer. */
const placed = { orderId: '1', customer: customer('501') }

function finish(sale: Partial<Sale>, waitingSaleKey?: number) {
  const cart = Object.assign(new Sale(), { products: [] }, sale)
  return new SaleSuccessState(
    pageStack.push(() => null),
    cart,
    waitingSaleKey,
  )
}

beforeEach(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  phone.isConnected = true
  phone.answers = { get_jwt: makeToken(60), get_wallet_balance: '250.5' }
  vi.stubGlobal('fetch', new Backend().fetch)
})

it.each<[string, Partial<Sale>, number]>([
  ['a new sale', { totalAmount: 99.999 }, 100],
  [
    'an edited order with an additional payment',
    { totalAmount: 1000, isOrderUpdate: true, previousPaidAmount: 300, paidAmount: 700 },
    700,
  ],
  ['an edited order with a refund', { totalAmount: 850, isOrderUpdate: true, paidAmount: -150 }, 150],
])('shows the charged amount of %s', async (_, sale, charged) => {
  expect(finish(sale).sale.value.charged).toBe(charged)
})

it.each<[string, Partial<Sale>, () => unknown, string]>([
  ['is sent', placed, () => {}, 'সফলভাবে এসএমএস রিকুয়েস্ট সম্পন্ন হয়েছে!'],
  [
    'needs a balance of more than one taka',
    placed,
    () => Object.assign(phone.answers, { get_wallet_balance: '1' }),
    'দুঃখিত, এসএমএস পাঠানোর জন্য পর্যাপ্ত ব্যালান্স নেই!',
  ],
  [
    'needs a known balance',
    placed,
    () => Object.assign(phone.answers, { get_wallet_balance: null }),
    'দুঃখিত, এসএমএস পাঠানোর জন্য পর্যাপ্ত ব্যালান্স নেই!',
  ],
  [
    'is silently not sent if the balance is not a number',
    placed,
    () => Object.assign(phone.answers, { get_wallet_balance: 'none' }),
    '',
  ],
  ['needs a network', placed, goOffline, 'Please Check Your Internet To Access this Feature'],
  ['needs a placed order', {}, () => {}, saleWaitsMessage],
])('a receipt by SMS %s', async (_, sale, arrange, text) => {
  const state = finish(sale)
  await arrange()
  await state.sendReceipt('sms')
  expect(told().join()).toBe(text)
})

it("does not change other waiting sales if the customer of an order can't be changed", async () => {
  const queue = new WaitingSales()
  const other = Object.assign(new Sale(), { products: [], customer: customer('507') })
  const key = await queue.add(other)
  const state = finish(placed)
  goOffline()
  await state.setCustomer(customer('503'))
  expect(told()).toEqual([knownFailures.noNetwork])
  expect(await queue.newest()).toMatchObject({ key, sale: { customer: { id: '507' } } })
})

it.each([
  ['was made', true, '503'],
  ['was not made', false, '501'],
])("shows the order's customer after a lost reply if the change %s", async (_, hasArrived, id) => {
  const state = finish(placed)
  const play = fetch
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    if (options.method !== 'PUT') return play(url, options)
    if (hasArrived) await play(url, options)
    throw new TypeError('the line is broken')
  })
  await state.setCustomer(customer('503'))
  expect(state.sale.value.customer?.id).toBe(id)
  expect(told()).toEqual(hasArrived ? [] : [knownFailures.generic])
})

/** Grants every lock, as if no other window were open. */
const lockAll = () =>
  vi.stubGlobal('navigator', { locks: { request: (...given: unknown[]) => (given.at(-1) as Work)({}) } })

it("does not change a sent sale that a full phone couldn't remove from the queue", async () => {
  lockAll()
  const queue = new WaitingSales()
  const sale = { customer: customer('507') }
  const key = await queue.add(Object.assign(new Sale(), sale))
  vi.spyOn(IDBObjectStore.prototype, 'delete').mockImplementationOnce(() => {
    throw new Error('disk full')
  })
  const send = vi.fn(async () => {})
  await expect(queue.send(key, send)).rejects.toThrow('disk full')
  await finish(sale, key).setCustomer(undefined)
  expect(told()).toEqual([knownFailures.generic])
  await queue.send(key, send)
  expect(send).toHaveBeenCalledTimes(1)
  expect(await queue.newest()).not.toMatchObject({ key })
})

it('changes the customer of the waiting sale after the cart was cleared', async () => {
  lockAll()
  const queue = new WaitingSales()
  const sale = { products: [Object.assign(new SaleLine(), { skuId: '7' })], customer: customer('507') }
  const key = await queue.add(Object.assign(new Sale(), sale))
  const state = finish(sale, key)
  new Cart().clear()
  await state.setCustomer(undefined)
  expect(told()).toEqual(['Successful'])
  const { products, customer: left } = (await queue.newest())!.sale!
  expect([products, left, state.sale.value.customer]).toMatchObject([[{ skuId: '7' }], undefined, undefined])
  expect(new Cart().sale).toEqual(new Sale())
})

function goOffline() {
  phone.isConnected = false
}
