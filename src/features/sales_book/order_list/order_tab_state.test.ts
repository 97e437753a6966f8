import { expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { OrderListState } from './order_list_state'
import { OrderTabState } from './order_tab_state'

const open = () =>
  new OrderTabState(
    pageStack.push(() => null),
    '1',
  )

const order = (number: number, date: string, price: unknown) => ({
  id: number,
  partner_wise_order_id: number,
  created_at: `${date} 10:00:00`,
  discounted_price: price,
})

it('adds up each day page by page, sorts the newest order first and drops repeated orders', async () => {
  const backend = playBackend()
  const pages = [
    [order(8, '2026-01-02', 0.1), order(9, '2026-01-02', '0.2'), order(7, '2026-01-01', 100)],
    // A new sale has shifted the pages, so the last order of the first page is also on the second.
    [order(7, '2026-01-01', 100), order(6, '2026-01-01', 'null'), order(5, '2026-01-01', 20.5)],
  ]
  for (const orders of pages) await backend.answer({ path: 'pos/v1/orders', body: { orders } })
  const { orders } = open()
  const shown = () => orders.items.map(({ order, day }) => [order.partner_wise_order_id, day.dayTotal.value])
  await orders.load()
  expect(shown()).toEqual([
    [9, 0.3],
    [8, 0.3],
    [7, 100],
  ])
  await orders.loadNext()
  expect(shown().slice(2)).toEqual([
    [7, 120.5],
    [6, 120.5],
    [5, 120.5],
  ])
})

it('shows the sales of other phones when the owner returns to the module', async () => {
  const backend = playBackend()
  const page = pageStack.push(() => null)
  const state = new OrderListState(page, { channelId: '1', isAfterSale: false, pageName: '' })
  const [{ orders }] = state.tabs as [OrderTabState]
  await vi.waitFor(() => expect(orders.items).not.toHaveLength(0))
  await backend.answer({ path: 'pos/v1/orders', body: { orders: [order(9999, '2026-01-02', 10)] } })
  document.dispatchEvent(new Event('visibilitychange'))
  await vi.waitFor(() => expect(orders.items[0]?.order.id).toBe(9999))
  state.dispose()
})

it('waits for a network instead of reporting a failure', async () => {
  playBackend()
  const { orders } = open()
  phone.isConnected = false
  await orders.load()
  phone.isConnected = true
  expect(orders.progress.value).toBe('offline')
})
