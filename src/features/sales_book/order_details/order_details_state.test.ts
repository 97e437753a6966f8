import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import type { PreparedAnswer } from '../../../../sandbox/backend/prepared_answers'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { told } from '../../../../tests/told'
import { type Handle, pageStack } from '../../../app/page_stack'
import { Owner } from '../../../common/host/owner'
import { Cart } from '../../counter/cart/cart'
import { saleOfOrder } from '../../counter/cart/sale_of_order'
import { changedOrderForm } from '../../counter/orders/order_form'
import { OrderRepository } from '../../counter/orders/order_repository'
import { OrderPlacement } from '../../counter/payment/order_placement'
import { navigateToOrderDetails } from '../../counter/success/leave_sale'
import { OrderDetailsState } from './order_details_state'
import { canChangeStatus, nextStepOf } from './status_steps'

let backend: ReturnType<typeof playBackend>

beforeEach(() => {
  backend = playBackend()
  new Cart().clear()
})

const open = (orderId?: string) =>
  new OrderDetailsState(
    pageStack.push(() => null),
    { orderId, pageName: 'home_page' },
  )

it.each([null, '', 'null', '1/../2', ' 1'])('requests no order when its id is %j', async answer => {
  phone.answers.get_pos_order_id = answer
  const state = open()
  await state.order.load()
  expect(state.order.value.value).toBeNull()
  expect(await backend.requests()).toEqual([])
})

it('keeps the order unchanged when the back-end refuses its new status', async () => {
  const state = open('40')
  await state.order.load()
  const order = state.order.value.value!
  const refused = { status: 200, body: { code: 422, message: 'Refused' } }
  await backend.answer({ path: 'pos/v1/orders/40/update-status', ...refused })
  const accepting = state.goToNextStep(order)
  ;(pageStack.top.value as Handle<unknown>).close(true)
  await accepting
  expect(told()).toEqual(['Refused'])
  expect(state.order.value.value).toBe(order)
  // The event is sent even if the back-end refuses the new status.
  expect(phone.messages.filter(([name]) => name === 'set_fb_event')).toHaveLength(1)
})

it.each([
  ['got no reply', { isLost: true }, true],
  ['never arrived', { status: 0 }, false],
])('reads the order to see whether a note was saved: the request %s', async (_, answer, isSaved) => {
  const state = open('1')
  await state.order.load()
  await backend.answer({ ...answer, method: 'PUT', path: 'pos/v1/orders/1' })
  expect(await state.saveNote(state.order.value.value!, 'Ring twice')).toBe(isSaved)
  expect([told().length, state.order.value.value?.note]).toEqual(isSaved ? [0, 'Ring twice'] : [1, undefined])
})

it('sends the customer with a note even if a failed attempt has cleared the order', async () => {
  const state = open('1')
  await state.order.load()
  const order = state.order.value.value!
  state.order.value.value = undefined
  await state.saveNote(order, 'Ring twice')
  const change = (await backend.requests()).find(({ method }) => method === 'PUT')
  expect(change?.fields).toContainEqual(['customer_id', order.customer!.id])
})

it.each<[string, paid: number, price: number, opens: boolean]>([
  ['has collected the due', 246, 0, false],
  ['has added a product', 0, 54, true],
])('reads the order again before its due is collected: another phone %s', async (_, paid, price, opens) => {
  const state = open('1')
  await state.order.load()
  const shown = state.order.value.value!
  const other = new Cart(saleOfOrder(shown))
  if (price) other.sellEntry({ price, vatPercentage: 0 })
  await new OrderRepository().change('1', changedOrderForm(other.sale, { amount: paid, method: 'cod' }).form)

  await state.collectDue(shown)
  const { payment_status, items } = state.order.value.value!
  expect([payment_status, items?.length]).toEqual(opens ? ['due', 3] : ['paid', 2])
  expect(new Cart().lineCount).toBe(opens ? 3 : 0)
})

it('reloads the order only once after its due was paid', async () => {
  const page = pageStack.push(() => null, { name: 'PosOrderDetails' })
  const state = new OrderDetailsState(page, { orderId: '1', pageName: 'home_page' })
  await state.order.load()
  await state.collectDue(state.order.value.value!)
  const { sale } = new Cart()
  const payment = pageStack.push(() => null)
  await new OrderPlacement(payment, new Cart()).placePosOrder({ amount: 246, method: 'cod' })
  const before = await backend.requests()
  await navigateToOrderDetails(sale)
  await vi.waitFor(() => expect(state.order.value.value?.payment_status).toBe('paid'))
  const since = (await backend.requests()).slice(before.length)
  expect(since.filter(({ path }) => path.endsWith('orders/1'))).toHaveLength(1)
})

it('shows the new status of a payment link after it was switched off', async () => {
  const state = open('39')
  await state.order.load()
  await state.switchPaymentLink(state.order.value.value!.payment_link!, 'inactive')
  expect(state.order.value.value?.payment_link?.status).toBe('inactive')
})

it.each<[string, Omit<PreparedAnswer, 'path'> | undefined, isOpen: boolean]>([
  ['succeeded', undefined, false],
  ['got no reply', { isLost: true }, false],
  ['succeeded with a 500', { isLost: true, status: 500 }, false],
  ['failed with a 500', { status: 500 }, true],
  ['was refused', { body: { code: 403, message: 'Paid' } }, true],
])('closes the page unless the order still exists: its deletion %s', async (_, answer, isOpen) => {
  const state = open('1')
  const page = pageStack.top.value!
  await state.order.load()
  if (answer) await backend.answer({ ...answer, method: 'DELETE', path: 'pos/v1/orders/1' })
  const deleting = state.deleteOrder()
  ;(pageStack.top.value as Handle<unknown>).close(true)
  await deleting
  expect(page.isOpen).toBe(isOpen)
})

it('does not tell the next owner that the last one has deleted an order', async () => {
  await backend.answer({ method: 'DELETE', path: 'pos/v1/orders/1', delay: 300 })
  const deleting = open('1').deleteOrder()
  ;(pageStack.top.value as Handle<unknown>).close(true)
  await vi.waitFor(async () => expect(await backend.requests()).toHaveLength(1))
  Owner.signOut()
  await deleting
  expect(told()).toEqual([])
})

it('reports a low balance for an SMS before it reports a missing customer', async () => {
  await backend.answer({ path: 'pos/v1/orders/9', body: { order: { id: 9 } } })
  const { order, receipts } = open('9')
  await order.load()
  for (const balance of ['1', 'none', '1.01']) {
    phone.answers.get_wallet_balance = balance
    await receipts.sendSms()
  }
  expect(told()).toEqual([expect.stringContaining('ব্যালান্স'), expect.stringContaining('কাস্টমার')])
})

it.each<[status: string, method: string, requestId: string | undefined, next: unknown]>([
  ['Processing', 'own_delivery', undefined, 'Shipped'],
  ['Processing', 'paperfly', undefined, 'courier'],
  ['Processing', 'paperfly', '5531', 'only off'],
  ['Shipped', 'own_delivery', undefined, 'Completed'],
  ['Shipped', 'paperfly', '5531', 'nothing'],
  ['Picked up', 'paperfly', '5531', 'nothing'],
  ['On hold', 'own_delivery', undefined, undefined],
])(
  'offers the right next step for an order with status %s, delivery method %s and courier booking %s',
  (status, delivery_method, delivery_request_id, next) => {
    const order = { status, delivery_method, delivery_request_id } as Parameters<typeof nextStepOf>[0]
    const step = nextStepOf(order)
    const found = step?.booksCourier ? 'courier' : step ? step.leadsTo?.status : 'only off'
    expect(canChangeStatus(order) ? found : 'nothing').toBe(next)
  },
)
