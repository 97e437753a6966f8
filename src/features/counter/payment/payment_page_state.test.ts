import 'fake-indexeddb/auto'
import type { VNode } from 'preact'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { sellInInstalments } from '../../../../sandbox/host/instalments'
import { makeToken } from '../../../../sandbox/token'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { told } from '../../../../tests/told'
import { type Handle, pageStack } from '../../../app/page_stack'
import { knownFailures } from '../../../common/api/known_failures'
import { network } from '../../../common/api/network'
import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { StoreRepository } from '../../online_store/data/store_repository'
import { Cart } from '../cart/cart'
import { SaleCustomer } from '../cart/sale'
import { saleOfOrder } from '../cart/sale_of_order'
import { dueOf } from '../cart/totals'
import { sendOfflineSales } from '../offline_sales/send_offline_sales'
import { WaitingSales } from '../offline_sales/waiting_sales'
import { changedOrderForm } from '../orders/order_form'
import { OrderRepository } from '../orders/order_repository'
import { saleWaitsMessage } from '../parts/sale_waits'
import { OrderPlacement } from './order_placement'
import { PaymentOption } from './payment_option'
import { PaymentPageState } from './payment_page_state'

const cart = new Cart()
let queue: WaitingSales
const orders = new OrderRepository()
let backend: ReturnType<typeof playBackend>
let page: Handle
let payment: PaymentPageState

beforeEach(() => {
  backend = playBackend()
  queue = new WaitingSales()
  phone.preferences.clear()
  Object.assign(phone.answers, {
    payment_link: 'sent',
    emi: 'Success-payment-link:ok:77',
    digital_access: 'Active',
    emi_access: 'Active',
  })
  pageStack.remove(pageStack.entries.value)
  cart.clear()
  openPayment()
})

function openPayment() {
  page?.close()
  page = pageStack.push(() => null)
  payment = new PaymentPageState(page)
}

const goOffline = () => {
  phone.isConnected = false
}
/** Types an amount and taps a way to pay. */
function pay(option: PaymentOption, typed: string) {
  payment.received.value = typed
  return payment.pay(option)
}

const customer = Object.assign(new SaleCustomer(), { id: '501' })

function sell(price: number, buyer?: SaleCustomer) {
  cart.sellEntry({ price, vatPercentage: 0 })
  cart.recount()
  if (buyer) cart.setCustomer(buyer)
  openPayment()
}

/** Returns the requests that placed orders (POST) or changed them (PUT). */
async function sent(method: 'POST' | 'PUT') {
  const requests = await backend.requests()
  return requests.filter(request => request.method === method && request.path.includes('pos/v1/orders'))
}

/** Makes the back-end reply with this status to the next request for an order, new or changed. */
const refuseOrder = (status: number) => backend.answer({ path: 'pos/v1/orders*', status })

/** Returns the names of the opened pages, then the messages. */
const outcome = () => [
  ...pageStack.entries.value.flatMap(
    ({ children }) => (children as VNode<{ name?: string }>)?.props?.name ?? [],
  ),
  ...(pageStack.top.value?.dialog.label === DialogEnum.offlineSaleBlocked.title
    ? ['store is published']
    : []),
  ...(payment.hasEmiBadge.value ? ['too little for instalments'] : []),
  ...told(),
]

const done = ['PosOrderSuccessView']

describe('a tap on a way to pay', () => {
  it.each<[string, keyof typeof PaymentOption, typed: string, boolean, sent: string[], outcome: string[]]>([
    ['accepts cash at once', 'cash', '5,000', false, ['5000.0', 'cod'], done],
    ['accepts more cash than is due', 'cash', '6000', false, ['6000.0', 'cod'], done],
    ['asks for a customer who will owe the rest', 'cash', '4999.99', false, [], ['CustomerListView']],
    ['accepts a part of the due from a known customer', 'cash', '300.1', true, ['300.1', 'cod'], done],
    ['enters the typed amount in the due book', 'dueBook', '300.1', true, ['4699.9', 'cod'], done],
    ['enters no more than the due in the due book', 'dueBook', '9000', true, ['0.0', 'cod'], done],
    ['places an unpaid order for a payment link', 'digital', '5000', true, ['0', 'payment_link'], done],
    ['lets the host place the order for instalments', 'emi', '5000', true, [], done],
    ['refuses an empty amount', 'cash', '', false, [], ['Please Give valid input']],
    ['refuses an amount that is not a number', 'cash', '1.2.3', false, [], ['Please Give valid input']],
  ])('%s', async (_, option, typed, isKnown, fields, expected) => {
    sell(5000, isKnown ? customer : undefined)
    const paying = pay(PaymentOption[option], typed)
    await vi.waitFor(() => expect(outcome()).toEqual(expected))
    const forms = (await sent('POST')).map(request => new Map(request.fields))
    expect(forms.flatMap(form => [form.get('paid_amount'), form.get('payment_method')])).toEqual(fields)
    // Ends the payment, so that it has no effect on the next test.
    pageStack.remove(pageStack.entries.value)
    await paying
  })

  it.each<[string, keyof typeof PaymentOption, price: number, state: unknown, string[]]>([
    ['instalments below the smallest amount', 'emi', 4999.99, 'Active', ['too little for instalments']],
    ['a shop that is not verified', 'digital', 5000, 'Not verified', ['ScreenDigitalSalesStart']],
    ['a payment service that is switched off', 'emi', 5000, 'Inactive', ['ScreenPaymentServiceList']],
    ['a host that returns no access state', 'digital', 5000, null, ['Please Give valid input']],
  ])('places no order for %s', async (_, option, price, state, expected) => {
    Object.assign(phone.answers, { digital_access: state, emi_access: state })
    sell(price, customer)
    await pay(PaymentOption[option], '5000')
    expect(outcome()).toEqual(expected)
    expect(await sent('POST')).toEqual([])
  })
})

it.each<[string, 0 | 1, keyof typeof PaymentOption, string[]]>([
  ['sells nothing while the online store is published', 1, 'cash', ['store is published']],
  ['sells only for cash if the online store is not published', 0, 'dueBook', ['Please Connect to internet']],
])('without a network, %s', async (_, isWebstorePublished, option, expected) => {
  await new StoreRepository().editSettings({ isWebstorePublished })
  sell(5000, customer)
  goOffline()
  await pay(PaymentOption[option], '5000')
  expect(outcome()).toEqual(expected)
  expect(await queue.count()).toBe(0)
})

it('shows that there is no network until it is back', async () => {
  let connect = () => {}
  const connected = new Promise<void>(resolve => {
    connect = resolve
  })
  vi.spyOn(network, 'untilConnected').mockReturnValue(connected)
  goOffline()
  void payment.start()
  await vi.waitFor(() => expect(payment.isOnline.value).toBe(false))
  connect()
  await vi.waitFor(() => expect(payment.isOnline.value).toBe(true))
})

describe('an order that can not be sent', () => {
  it.each<[string, method: 'cod' | 'payment_link', () => unknown, text: string]>([
    ['the back-end replies with an error', 'cod', () => refuseOrder(500), 'An Error Has Occurred!'],
    ['there is no network for a payment link', 'payment_link', () => goOffline(), 'No Internet Found!'],
    [
      'the phone has no space to store the sale',
      'cod',
      () => {
        goOffline()
        vi.spyOn(WaitingSales.prototype, 'add').mockRejectedValueOnce(new Error('full'))
      },
      'An Error Has Occurred!',
    ],
  ])('leaves the sale unpaid if %s', async (_, method, spoil, text) => {
    sell(5000, customer)
    await spoil()
    await new OrderPlacement(page, cart).placePosOrder({ amount: 2000, method })
    expect(outcome()).toEqual([text])
    expect(cart.sale).toMatchObject({ paidAmount: 0, dueAmount: 0, paymentMethod: undefined })
    expect(await queue.count()).toBe(0)
  })

  it('is stored on the phone if the customer has paid', async () => {
    sell(5000)
    goOffline()
    await pay(PaymentOption.cash, '5000')
    expect(outcome()).toEqual([...done, saleWaitsMessage])
    const waiting = await queue.newest()
    expect(waiting?.sale).toMatchObject({ paidAmount: 5000, dueAmount: 0, paymentMethod: 'cod' })
    await queue.remove(waiting!.key)
  })

  it('is stored on the phone if a busy back-end logs the owner out', async () => {
    sell(5000)
    await refuseOrder(429)
    await pay(PaymentOption.cash, '5000')
    const waiting = await queue.newest()
    expect(waiting?.sale).toMatchObject({ paidAmount: 5000, paymentMethod: 'cod' })
    await queue.remove(waiting!.key)
  })

  it('is stored only once if the owner taps twice', async () => {
    sell(5000)
    goOffline()
    const first = pay(PaymentOption.cash, '5000')
    await vi.waitFor(() => expect(pageStack.top.value).not.toBe(page), { interval: 1 })
    vi.spyOn(network, 'check').mockReturnValueOnce(first.then(() => false))
    await pay(PaymentOption.cash, '5000')
    expect(outcome()).toEqual([...done, saleWaitsMessage])
    expect(await queue.count()).toBe(1)
    await queue.remove((await queue.newest())!.key)
  })

  it('does not change the due of a placed order', async () => {
    await cart.takeUpOrder(await orders.getDetails('1'))
    openPayment()
    await refuseOrder(500)
    await pay(PaymentOption.cash, '10')
    expect(dueOf(cart.sale)).toBe(246)
    await pay(PaymentOption.cash, '246')
    expect((await orders.getDetails('1')).price).toMatchObject({ due: '0' })
  })
})

it.each<[string, answer: () => Promise<Response | boolean>]>([
  ['there is no network', async () => false],
  ['the sale is about to be sent', async () => true],
  ['the token has expired', async () => Response.json({}, { status: 401 })],
])('keeps a paid sale for its owner if another owner signs in when %s', async (_, fail) => {
  const host = new PlatformConnection()
  const signIn = async (id: string) => {
    phone.answers.get_user_id = id
    await host.getData('get_user_id')
  }
  await signIn('A')
  sell(5000)
  const answer = async () => {
    await signIn('B')
    page.close()
    return fail()
  }
  if (typeof (await fail()) === 'boolean') vi.spyOn(network, 'check').mockImplementation(answer as never)
  else vi.stubGlobal('fetch', answer)
  await new OrderPlacement(page, cart).placePosOrder({ amount: 5000, method: 'cod' })
  vi.restoreAllMocks()
  expect(outcome()).toEqual([])
  expect(await new WaitingSales().count()).toBe(0)
  await signIn('A')
  const ofFirst = new WaitingSales()
  const waiting = await ofFirst.newest()
  expect(waiting?.sale).toMatchObject({ paidAmount: 5000, paymentMethod: 'cod' })
  await ofFirst.remove(waiting!.key)
})

it('stores a paid sale if the page closes before the reply is lost, and places no second order', async () => {
  sell(5000)
  await backend.answer({ path: 'pos/v1/orders', isLost: true, delay: 50 })
  const placing = pay(PaymentOption.cash, '5000')
  await vi.waitFor(async () => expect(await sent('POST')).toHaveLength(1))
  page.close()
  await placing
  const { key, sale } = (await queue.newest())!
  await queue.replace(key, Object.assign(sale!, { customer }))
  await sendOfflineSales(() => undefined)
  expect([await queue.count(), await sent('POST')]).toEqual([0, [expect.anything()]])
  const [order] = await orders.getList('1')
  expect(await orders.getDetails(String(order!.id))).toMatchObject({
    customer: { id: '501' },
    price: { paid: '5000' },
  })
})

it.each<[string, () => unknown]>([
  ['emptied', () => cart.clear()],
  ['left without lines', () => cart.removeLine(cart.sale.products![0]!)],
  ['replaced', () => cart.replaceSale({ ...cart.sale })],
])('accepts no payment for a sale that was %s while the page was open', async (_, change) => {
  page.close()
  const counter = pageStack.push(() => null, { name: 'PosLandingView' })
  sell(5000, customer)
  await change()
  await pay(PaymentOption.cash, '5000')
  expect(pageStack.top.value).toBe(counter)
  expect(outcome()).toEqual([expect.stringContaining('পরিবর্তিত হয়েছে')])
  expect([...(await sent('POST')), await queue.newest()]).toEqual([undefined])
})

it.each([
  ['the customer has paid in cash', true],
  ['the owner has stopped waiting for it', false],
])('does not show a code that comes after %s', async (_, paysCash) => {
  await backend.answer({ path: 'v1/partners/qr-payments/generate-qr', delay: 300 })
  sell(5000, customer)
  const gateway = { method_name: 'shapla_bank' }
  const placement = new OrderPlacement(page, cart)
  const late = placement.placePosOrder({ amount: 5000, method: 'qr_payment', gateway })
  await vi.waitFor(async () => expect(cart.sale.orderId).toBeDefined())
  pageStack.back()
  if (paysCash) await placement.placePosOrder({ amount: 5000, method: 'cod' })
  await late
  expect(outcome()).toEqual(paysCash ? done : [])
})

it.each<[string, change: () => unknown, sent: unknown[]]>([
  ['without sending it again if nothing has changed', () => undefined, []],
  ['after sending its new lines', () => cart.sellEntry({ price: 54, vatPercentage: 0 }), ['0.0', 'cod']],
])('lets a placed order be paid by a code %s', async (_, change, expected) => {
  await cart.takeUpOrder(await orders.getDetails('1'))
  await change()
  cart.recount()
  const hear = vi.fn()
  const stop = eventBus.on(OrderListResetEvent, hear)
  openPayment()
  const amount = dueOf(cart.sale)
  const gateway = { method_name: 'shapla_bank' }
  await new OrderPlacement(page, cart).placePosOrder({ amount, method: 'qr_payment', gateway })
  expect(outcome()).toEqual(['QRDetails'])
  const forms = (await sent('PUT')).map(request => new Map(request.fields))
  expect(forms.flatMap(form => [form.get('paid_amount'), form.get('payment_method')])).toEqual(expected)
  expect(hear).toHaveBeenCalledTimes(forms.length)
  stop()
  expect((await orders.getDetails('1')).price).toMatchObject({ due: '0' })
})

it.each([
  ['in instalments', 'emi', '0', 'POST'],
  ["by a bank's code", 'qr_payment', '5000', 'POST'],
  ["by a bank's code, after a payment link has failed", 'qr_payment', '5000', 'PUT'],
] as const)(
  'does not count cash with a lost reply if the sale is then paid %s',
  async (_, method, paid, lost) => {
    phone.answers.emi = (sale: string) => sellInInstalments(sale, makeToken(60))
    // Otherwise the sale would wait on the phone.
    await new StoreRepository().editSettings({ isWebstorePublished: 1 })
    const before = await orders.getList('1')
    sell(5000, customer)
    phone.answers.payment_link = null
    if (lost === 'PUT') await pay(PaymentOption.digital, '5000')
    await backend.answer({ method: lost, path: 'pos/v1/orders*', isLost: true })
    await pay(PaymentOption.cash, '5000')
    const gateway = { method_name: 'shapla_bank' }
    await new OrderPlacement(page, cart).placePosOrder({ amount: 5000, method, gateway })
    const [order, ...others] = await orders.getList('1')
    expect(others).toHaveLength(before.length)
    expect((await orders.getDetails(String(order!.id))).price).toMatchObject({
      discounted_price: '5000',
      paid,
    })
  },
)

it.each([
  ['cash', 'cod'],
  ["a bank's code", 'qr_payment'],
  ['instalments', 'emi'],
] as const)('collects a due only once if the owner chooses %s after a lost reply', async (_, method) => {
  const details = pageStack.push(() => null, { name: 'PosOrderDetails' })
  await cart.takeUpOrder(await orders.getDetails('1'))
  openPayment()
  await backend.answer({ method: 'PUT', path: 'pos/v1/orders/1', isLost: true })
  await pay(PaymentOption.cash, '100')
  const gateway = { method_name: 'shapla_bank' }
  await new OrderPlacement(page, cart).placePosOrder({ amount: 100, method, gateway })
  expect(pageStack.top.value).toBe(details)
  expect((await orders.getDetails('1')).price).toMatchObject({ paid: '300' })
})

it('accepts the next payment of a due at once after a slow refusal', async () => {
  await cart.takeUpOrder(await orders.getDetails('1'))
  openPayment()
  await refuseOrder(422)
  const { now } = Date
  const clock = vi.spyOn(Date, 'now')
  const { fetch } = globalThis
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    vi.stubGlobal('fetch', fetch)
    clock.mockImplementation(() => now() + 35_000)
    return fetch(url, options)
  })
  await pay(PaymentOption.cash, '100')
  void pay(PaymentOption.cash, '100')
  await vi.waitFor(() => expect(outcome()).toEqual([...done, knownFailures.generic]))
  clock.mockRestore()
})

it.each([
  ['cash', PaymentOption.cash],
  ['instalments', PaymentOption.emi],
])('collects the due in %s for an order without lines', async (_, option) => {
  const order = await orders.getDetails('1')
  const price = { ...order.price!, discounted_price: '9000' }
  await cart.takeUpOrder({ ...order, price, items: undefined })
  openPayment()
  await backend.answer({ method: 'PUT', path: 'pos/v1/orders/1', body: { message: 'Successful' } })
  await pay(option, '10')
  expect(outcome()).toEqual(done)
})

it('updates the placed order if the owner undoes a change after the payment code has failed', async () => {
  await cart.takeUpOrder(await orders.getDetails('1'))
  const payByCode = async () => {
    cart.recount()
    const gateway = { method_name: 'shapla_bank' }
    const amount = dueOf(cart.sale)
    await new OrderPlacement(page, cart).placePosOrder({ amount, method: 'qr_payment', gateway })
  }
  const added = cart.sellEntry({ price: 54, vatPercentage: 0 })
  await backend.answer({ path: 'v1/partners/qr-payments/generate-qr', status: 500 })
  await payByCode()
  cart.removeLine(added)
  await payByCode()
  expect((await orders.getDetails('1')).price).toMatchObject({ discounted_price: '446', due: '0' })
})

it('does not request a code if the changed order is refused', async () => {
  await cart.takeUpOrder(await orders.getDetails('1'))
  cart.sellEntry({ price: 54, vatPercentage: 0 })
  openPayment()
  await refuseOrder(422)
  const gateway = { method_name: 'shapla_bank' }
  await new OrderPlacement(page, cart).placePosOrder({ amount: 300, method: 'qr_payment', gateway })
  expect(outcome()).toEqual([knownFailures.generic])
})

describe('an order whose payment link could not be sent', () => {
  const place = async () => {
    phone.answers.payment_link = null
    sell(5000, customer)
    await pay(PaymentOption.digital, '5000')
    expect(outcome()).toEqual([])
    phone.answers.payment_link = 'sent'
  }

  it('is not placed again when the owner retries', async () => {
    await place()
    await pay(PaymentOption.digital, '5000')
    expect(outcome()).toEqual(done)
    expect([...(await sent('POST')), ...(await sent('PUT'))]).toHaveLength(1)
  })

  it.each([
    ['without a network', false],
    ['although the connection hangs', true],
  ])('can be paid in cash %s, and is updated later', async (_, isConnected) => {
    await place()
    const orderId = cart.sale.orderId!
    cart.removeLine(cart.sale.products![0]!)
    sell(4800)
    Object.assign(phone, { isConnected, hasInternet: false })
    if (isConnected) await backend.answer({ method: 'GET', path: 'pos/v1/orders/*', delay: 1500 })
    await pay(PaymentOption.cash, '4800')
    expect(outcome()).toEqual([...done, saleWaitsMessage])
    expect(cart.sale.orderId).toBeUndefined()
    phone.isConnected = true
    await sendOfflineSales(() => {})
    const { price } = await orders.getDetails(orderId)
    expect(price).toMatchObject({ discounted_price: '4800', paid: '4800' })
    expect(await sent('POST')).toHaveLength(1)
  })

  it.each([
    [0, false],
    [1000, false],
    [0, true],
    [1000, true],
  ])(
    'keeps a due that the sales book collects while the sale waits: %s taka, with a lost reply: %s',
    async (first, isLost) => {
      await place()
      const orderId = cart.sale.orderId!
      if (isLost) await backend.answer({ method: 'PUT', path: 'pos/v1/orders/*', isLost })
      else goOffline()
      await pay(PaymentOption.cash, String(first))
      phone.isConnected = true
      const due = { amount: 5000 - first, method: 'cod' }
      await orders.change(orderId, changedOrderForm(saleOfOrder(await orders.getDetails(orderId)), due).form)
      await sendOfflineSales(() => {})
      expect((await orders.getDetails(orderId)).price).toMatchObject({ paid: '5000' })
    },
  )

  it('lets the owner close the progress dialog with the back key if the host never answers', async () => {
    const dialogs = () => pageStack.entries.value.filter(({ kind }) => kind === 'dialog')
    await place()
    phone.answers.payment_link = () => new Promise(() => {})
    void pay(PaymentOption.digital, '5000')
    await vi.waitFor(() => expect(phone.messages.at(-1)?.[0]).toBe('payment_link'))
    pageStack.back()
    expect(dialogs()).toEqual([])
    await refuseOrder(500)
    await pay(PaymentOption.cash, '5000')
    expect(dialogs()).toEqual([])
  })

  it('is not sent again when the owner retries the payment of a due', async () => {
    await cart.takeUpOrder(await orders.getDetails('1'))
    openPayment()
    phone.answers.payment_link = null
    await pay(PaymentOption.digital, '246')
    phone.answers.payment_link = 'sent'
    await pay(PaymentOption.digital, '246')
    expect(outcome()).toEqual(done)
    expect(await sent('PUT')).toHaveLength(1)
  })

  it.each([
    [200, 200],
    [5000, 200],
    [0, 5000],
  ])('has the last paid amount after a lost reply: %s, then %s taka', async (first, second) => {
    await new StoreRepository().editSettings({ isWebstorePublished: 1 })
    await place()
    await backend.answer({ method: 'PUT', path: 'pos/v1/orders/*', isLost: true })
    for (const amount of [first, second]) await pay(PaymentOption.cash, String(amount))
    expect(outcome()).toEqual([...done, knownFailures.generic])
    expect((await orders.getDetails(cart.sale.orderId!)).price).toMatchObject({ paid: String(second) })
  })

  it('can be paid in cash without a notice about a lost reply', async () => {
    await new StoreRepository().editSettings({ isWebstorePublished: 1 })
    await place()
    const open = vi.spyOn(pageStack, 'openDialog')
    await pay(PaymentOption.cash, '5000')
    expect(open).toHaveBeenCalledTimes(1)
  })

  it('does not lock the page for long if the line has died before the next payment', async () => {
    await new StoreRepository().editSettings({ isWebstorePublished: 1 })
    await place()
    phone.hasInternet = false
    await backend.answer({ method: 'GET', path: 'pos/v1/orders/*', delay: 5000 })
    const paying = pay(PaymentOption.cash, '5000')
    await vi.waitFor(() => expect(pageStack.entries.value).toHaveLength(3))
    pageStack.back()
    await paying
    expect(outcome()).toEqual([knownFailures.unknownAttempt])
    expect(await sent('PUT')).toEqual([])
  })

  it('counts cash only once if its first request arrives after the second tap', async () => {
    await new StoreRepository().editSettings({ isWebstorePublished: 1 })
    await place()
    const change = vi.spyOn(OrderRepository.prototype, 'change')
    await backend.answer({ method: 'PUT', path: 'pos/v1/orders/*', status: 0 })
    await pay(PaymentOption.cash, '200')
    Object.assign(cart.sale.lastAttempt!.change!, {
      sentAt: Date.now() - 108_000,
      givenUpAt: Date.now() - 70_000,
    })
    const paying = pay(PaymentOption.cash, '200')
    await orders.change(...change.mock.calls[0]!)
    await paying
    expect((await orders.getDetails(cart.sale.orderId!)).price).toMatchObject({ paid: '200' })
  })

  it('is updated when the customer pays a changed cart in cash', async () => {
    await place()
    const { orderId } = cart.sale
    const before = await orders.getDetails(orderId!)
    sell(20)
    await pay(PaymentOption.cash, '5020')
    expect(outcome()).toEqual(done)
    expect(await sent('POST')).toHaveLength(1)
    const order = await orders.getDetails(orderId!)
    expect(order.price).toMatchObject({ discounted_price: '5020', due: '0' })
    expect(order.items?.map(({ id }) => id)).toEqual([before.items![0]!.id, expect.any(Number)])
  })
})
