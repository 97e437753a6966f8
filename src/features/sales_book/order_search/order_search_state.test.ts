import { expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { OrderSearchState } from './order_search_state'

it.each([
  ['১৩১', '131'],
  ['#১৩১ ', '131'],
  ['+৮৮০ ১৭১১-০০০ ৫০১', '01711000501'],
  ['৭ ভাই স্টোর ', '৭ ভাই স্টোর'],
])('searches for "%s" as "%s": numbers as they are stored, names as they are typed', async (typed, asked) => {
  const backend = playBackend()
  const state = new OrderSearchState(
    pageStack.push(() => null),
    '1',
  )
  state.orders.filter.value = typed
  await state.orders.load()
  expect((await backend.requests()).at(-1)?.query).toMatchObject({ q: asked })
})

it('keeps the typed text and hides earlier results while it waits for a network', async () => {
  playBackend()
  const state = new OrderSearchState(
    pageStack.push(() => null),
    '1',
  )
  await state.orders.load()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  phone.isConnected = false
  state.type('131')
  vi.advanceTimersByTime(800)
  vi.useRealTimers()
  await vi.waitFor(() => expect(state.orders.progress.value).toBe('offline'))
  expect([state.orders.filter.value, state.orders.items]).toEqual(['131', []])
})
