import 'fake-indexeddb/auto'
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { hangNextChange } from '../../../../tests/hanging_line'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { isBackEndSilent } from '../../../common/api/back_end_silence'
import { withLock } from '../../../platform/locks'
import { Cart } from '../cart/cart'
import { SaleCustomer } from '../cart/sale'
import { sendOfflineSales } from '../offline_sales/send_offline_sales'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { WaitingSalesOfferState } from '../offline_sales/waiting_sales_offer_state'
import { OrderRepository } from '../orders/order_repository'
import { SaleSuccessState } from '../success/sale_success_state'
import { SaleSending } from './sale_sending'

const cart = new Cart()
let backend: ReturnType<typeof playBackend>
let queue: WaitingSales

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  backend = playBackend()
  queue = new WaitingSales()
})

/** Sells for cash. Returns the key of the sale if it has to wait. */
function sell(price: number) {
  cart.clear()
  cart.sellEntry({ price, vatPercentage: 0 })
  cart.recount()
  return new SaleSending(cart, () => true).send(cart.sale, { amount: price, method: 'cod' })
}

const successOf = (key?: number) =>
  new SaleSuccessState(
    pageStack.push(() => null),
    cart.sale,
    key,
  )

const customer = (id: string) => Object.assign(new SaleCustomer(), { id })

async function placed() {
  const requests = await backend.requests()
  return requests.filter(({ method, path }) => method === 'POST' && path.includes('orders')).length
}

/** Lets the back-end place the order, but holds its reply back until the returned function is called. */
function holdAnswer() {
  const { fetch } = globalThis
  let answer = () => {}
  const answered = new Promise<void>(resolve => {
    answer = resolve
  })
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    const reply = await fetch(url, options)
    if (options.method === 'POST') await answered
    return reply
  })
  return () => answer()
}

it('stores paid sales after a lost reply, and sends them when the back-end replies again', async () => {
  await backend.answer({ method: 'POST', path: 'pos/v1/orders', isLost: true })
  expect([await sell(50), await sell(20)]).toEqual([expect.any(Number), expect.any(Number)])
  expect(await placed()).toBe(1)
  await backend.answer({ path: 'pos/v1/settings', status: 0 })
  expect(await WaitingSalesOfferState.find()).toBeUndefined()
  const offer = await WaitingSalesOfferState.find()
  expect([offer?.total, await offer?.send()]).toEqual([2, true])
  expect([await queue.count(), await placed()]).toEqual([0, 2])
  expect(await sell(30)).toBeUndefined()
})

it('sends a paid sale at once if another change has hung before and the line works again', async () => {
  hangNextChange(25)
  await expect(new OrderRepository().delete('1')).rejects.toThrow()
  expect(await sell(50)).toBeUndefined()
})

it('uses the reply to a paid sale even if it takes longer than an owner would wait', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  onTestFinished(() => void vi.useRealTimers())
  const answer = holdAnswer()
  const sale = sell(50)
  await vi.waitFor(async () => expect(await placed()).toBe(1))
  await vi.advanceTimersByTimeAsync(25_000)
  expect(await sale).toEqual(expect.any(Number))
  answer()
  await vi.waitFor(async () => expect(await queue.count()).toBe(0))
})

it('stores the sale when the reply takes too long, and still uses the reply when it comes', async () => {
  phone.hasInternet = false
  const answer = holdAnswer()
  const key = await sell(50)
  expect([key, await queue.count()]).toEqual([expect.any(Number), 1])

  expect(await successOf(key).setCustomer(customer('501'))).toBe(true)
  const offer = WaitingSalesOfferState.find()
  const run = sendOfflineSales(() => undefined)
  await vi.waitFor(() => expect(isBackEndSilent.value).toBe(false))
  answer()
  await run
  expect([await offer, await queue.count(), await placed()]).toEqual([undefined, 0, 1])
  expect(await new OrderRepository().getDetails(cart.sale.orderId!)).toMatchObject({
    customer: { id: '501' },
    price: { paid: '50', due: '0' },
  })
})

it('keeps the sale in the queue if the reply comes late and a new customer is refused', async () => {
  phone.hasInternet = false
  const answer = holdAnswer()
  await successOf(await sell(50)).setCustomer(customer('501'))
  await backend.answer({ method: 'PUT', path: 'pos/v1/orders/*', status: 422 })
  answer()
  const changes = async () => (await backend.requests()).filter(({ method }) => method === 'PUT')
  await vi.waitFor(async () => expect((await changes())[0]?.status).toBe(422))
  await sendOfflineSales(() => undefined)
  expect([await queue.count(), await placed(), (await changes()).length]).toEqual([0, 1, 2])
})

it('stores a paid sale that has to wait for the search for a lost order', async () => {
  phone.hasInternet = false
  let end = () => {}
  const search = new Promise<void>(resolve => {
    end = resolve
  })
  void withLock('new_orders', () => search)
  const key = await sell(50)
  expect([key, await queue.count(), await placed()]).toEqual([expect.any(Number), 1, 0])
  end()
  await vi.waitFor(async () => expect([await queue.count(), await placed()]).toEqual([0, 1]))
})

it('throws if the order is refused just as the wait for the reply ends', async () => {
  phone.hasInternet = false
  await backend.answer({ method: 'POST', path: 'pos/v1/orders', status: 422 })
  const { remove } = WaitingSales.prototype
  vi.spyOn(WaitingSales.prototype, 'remove').mockImplementationOnce(async function (this: WaitingSales, key) {
    await vi.waitFor(() => expect(isBackEndSilent.value).toBe(true))
    await remove.call(this, key)
  })
  await expect(sell(50)).rejects.toThrow()
})

it('keeps the customer who was chosen last, even while an earlier change is being sent', async () => {
  phone.hasInternet = false
  const answer = holdAnswer()
  const success = successOf(await sell(50))
  await success.setCustomer(customer('501'))
  const { fetch } = globalThis
  const last = new Promise<boolean>(resolve => {
    vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
      if (options.method === 'PUT') {
        vi.stubGlobal('fetch', fetch)
        const isSet = success.setCustomer(customer('502'))
        resolve(isSet)
        // The change to customer 502 must not overtake this slower request.
        await Promise.race([isSet, new Promise(end => setTimeout(end, 200))])
      }
      return fetch(url, options)
    })
  })
  answer()
  expect(await last).toBe(true)
  await vi.waitFor(async () => expect(await queue.count()).toBe(0))
  const order = await new OrderRepository().getDetails(cart.sale.orderId!)
  expect(order).toMatchObject({ customer: { id: '502' } })
})
