import '../../../tests/played_phone.ts'
import { beforeEach, expect, it } from 'vitest'
import { failureText } from '../../../src/common/api/api_failure.ts'
import { OrderRepository } from '../../../src/features/counter/orders/order_repository.ts'
import { getOrderLog } from '../../../src/features/sales_book/order_details/order_log.ts'
import { playBackend } from '../../../tests/played_backend.ts'

const repository = new OrderRepository()
let backend: ReturnType<typeof playBackend>

beforeEach(() => {
  backend = playBackend()
})

it('lists orders by channel, page, status and payment, and finds them by name and number', async () => {
  const numbers = async (...asked: Parameters<typeof repository.getList>) =>
    (await repository.getList(...asked)).map(order => order.partner_wise_order_id)
  const all = await numbers('1')
  expect(all.length).toBeGreaterThan(15)
  const page = { limit: 15, order_status: 'All' }
  expect(await numbers('1', { offset: 15, ...page })).toEqual(all.slice(15, 30))
  expect(await numbers('1', { q: String(all[3]) })).toEqual([all[3]])
  const named = await repository.getList('1', { q: 'karim t' })
  expect(new Set(named.map(order => order.delivery_name))).toEqual(new Set(['Karim Traders']))
  const shipped = await repository.getList('2', {
    offset: 0,
    limit: 15,
    payment_status: 'due',
    order_status: 'Shipped',
  })
  expect(shipped.map(order => [order.status, Number(order.due) > 0])).toEqual(
    Array(2).fill(['Shipped', true]),
  )

  const asked = (await backend.requests()).filter(({ path }) => path.endsWith('pos/v1/orders'))
  expect(asked.map(({ query }) => new URLSearchParams(query).toString())).toEqual([
    'sales_channel_id=1',
    'offset=15&limit=15&order_status=All&sales_channel_id=1',
    `q=${all[3]}&sales_channel_id=1`,
    'q=karim+t&sales_channel_id=1',
    'offset=0&limit=15&payment_status=due&order_status=Shipped&sales_channel_id=2',
  ])
})

it('changes and logs the status of an order, and refuses to delete an order that a courier has', async () => {
  const [pending] = await repository.getList('2', { offset: 0, limit: 1, order_status: 'Pending' })
  const id = String(pending!.id)
  expect(await repository.changeStatus(id, 'Completed').catch(failureText)).toContain('Pending')
  await repository.changeStatus(id, 'Processing')
  expect((await repository.getDetails(id)).status).toBe('Processing')
  expect((await getOrderLog(id))[0]).toMatchObject({
    log_type: 'status_update',
    new_value: 'Processing',
  })
  await repository.delete(id)
  expect(await repository.getDetails(id).catch(failureText)).toBe('Order not found.')

  const [booked] = await repository.getList('2', { offset: 0, limit: 1, order_status: 'Picked up' })
  const refusal = await repository.delete(String(booked!.id)).catch(failureText)
  expect(refusal).toBe('কুরিয়ারে থাকা অর্ডার ডিলিট করা যাবে না')
})
