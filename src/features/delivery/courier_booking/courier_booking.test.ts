import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { type Handle, pageStack } from '../../../app/page_stack'
import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { OrderRepository } from '../../counter/orders/order_repository'
import { CourierBooking } from './courier_booking'

let backend: ReturnType<typeof playBackend>
let page: Handle
/** Counts how often the pages that show orders are told to reload. */
const hear = vi.fn()
eventBus.on(OrderListResetEvent, hear)

beforeEach(() => {
  backend = playBackend()
  hear.mockClear()
  pageStack.clear()
  pageStack.push(() => null, { name: 'PosOrderDetails' })
  page = pageStack.push(() => null)
})

async function confirm(booking: CourierBooking) {
  const done = booking.confirm()
  pageStack.top.value!.close(true)
  await done
}

async function processingOrder() {
  const query = { offset: 0, limit: 1, order_status: 'Processing' }
  return (await new OrderRepository().getList('2', query))[0]!.id!
}

const posted = async (end: string) =>
  (await backend.requests()).filter(({ method, path }) => method === 'POST' && path.endsWith(end))

it.each([
  ['fails', { status: 500 }],
  ['gets no reply', { isLost: true }],
])('books the courier only once if the request that marks the order as shipped %s', async (_, fate) => {
  const id = await processingOrder()
  const booking = new CourierBooking(page, id, true)
  await booking.information.load()
  await backend.answer({ method: 'POST', path: `pos/v1/orders/${id}/update-status`, ...fate })
  await confirm(booking)
  expect([page.isOpen, hear.mock.calls.length]).toEqual([true, 1])
  await confirm(booking)
  expect(page.isOpen).toBe(false)
  expect(await posted('delivery/orders')).toHaveLength(1)
  const order = await new OrderRepository().getDetails(String(id))
  expect([order.status, order.delivery_request_id]).toEqual(['Shipped', expect.any(String)])
})

it('books the courier only once if the reply gets lost, and makes the order reload', async () => {
  const booking = new CourierBooking(page, await processingOrder(), false)
  await booking.information.load()
  await backend.answer({ method: 'POST', path: 'pos/v1/delivery/orders', isLost: true })
  await confirm(booking)
  expect([page.isOpen, hear.mock.calls.length]).toEqual([true, 1])
  await confirm(booking)
  expect(page.isOpen).toBe(false)
  expect(await posted('delivery/orders')).toHaveLength(1)
})

it('sends the received data with their corrections, and no field that the reply lacked', async () => {
  const order_information = {
    partner_pickup_information: { merchant_name: 'Rahima', weight: null, address: { zilla: 'Dhaka' } },
    'customer-delivery_information': { name: '', cod_amount: 120.5 },
  }
  await backend.answer({ path: 'pos/v1/orders/7/delivery-information', body: { order_information } })
  await backend.answer({ method: 'POST', path: 'pos/v1/delivery/orders', body: { code: 200 } })
  const booking = new CourierBooking(page, 7, false)
  await booking.information.load()
  booking.correct('pickup', { thana: 'Savar' })
  booking.correct('customer', { full_address: 'House 5' })
  await confirm(booking)
  expect((await posted('delivery/orders'))[0]?.fields).toEqual([
    ['logistic_partner_id', '1'],
    ['cod_amount', '120.5'],
    ['partner_name', 'Rahima'],
    ['pickup_thana', 'Savar'],
    ['pickup_district', 'Dhaka'],
    ['customer_name', ''],
    ['delivery_address', 'House 5'],
    ['pos_order_id', '7'],
  ])
  expect(await posted('update-status')).toEqual([])
})
