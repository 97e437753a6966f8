import { beforeEach, expect, it, vi } from 'vitest'
import { phone } from '../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { JsonFields } from '../../../common/api/json_fields'
import { knownFailures } from '../../../common/api/known_failures'
import { readStoreDashboard } from '../data/dashboard_reply'
import { StoreRepository } from '../data/store_repository'
import { StoreDashboardState } from './store_dashboard_state'
import { figuresOf, requestOf } from './store_figures'

const reply = {
  sales_stats: { total_order: 9, total_sales: '1500' },
  order_stats: {
    pending_order: 2,
    processing_order: 1,
    shipped_order: 3,
    completed_order: 4,
    declined_order: 1,
    cancelled_order: 2,
  },
  product_stats: {},
  wallet: 1.5,
}
const read = (changes: object = {}) => readStoreDashboard(new JsonFields({ ...reply, ...changes }))

it('counts the orders by their state, and shows a missing number of products as 0', () => {
  expect(figuresOf('day', read())).toMatchObject({
    totalSales: 1500,
    newOrders: 2,
    runningOrders: 4,
    completedOrders: 7,
    totalProducts: 0,
  })
})

it.each([
  [{}, false, false],
  [{ wallet: '1', is_registered_for_delivery: 0 }, true, true],
  [{ wallet: null, is_registered_for_delivery: 1 }, true, false],
])('shows the warnings for %o: low balance %s, no delivery %s', (changes, isBalanceLow, lacksDelivery) => {
  expect(figuresOf('day', read(changes))).toMatchObject({ isBalanceLow, lacksDelivery })
})

it('throws if a part of the figures is missing', () => {
  expect(() => read({ sales_stats: { total_order: 9 } })).toThrow()
  expect(() => figuresOf('day', read({ order_stats: { pending_order: 2 } }))).toThrow()
  expect(() => figuresOf('day', read({ product_stats: null }))).toThrow()
})

it('requests the period by the date in Bangladesh', () => {
  expect(Object.values(requestOf('quarter', new Date(2025, 2, 4, 0, 30)))).toEqual([
    'quarter',
    '2025-03-04',
    '0',
    '3',
    '2025',
  ])
})

const figures = vi.spyOn(StoreRepository.prototype, 'getDashboard')
let page: Handle
let state: StoreDashboardState

beforeEach(async () => {
  pageStack.clear()
  phone.preferences.clear()
  vi.spyOn(StoreRepository.prototype, 'getCachedSettings').mockResolvedValue({})
  vi.spyOn(StoreRepository.prototype, 'renewSettings').mockResolvedValue(undefined)
  figures.mockReset().mockResolvedValue(read())
  page = pageStack.push(() => null)
  state = new StoreDashboardState(page)
  await state.figures.load()
})

it('always shows the name of the period to which the figures belong', async () => {
  figures.mockRejectedValueOnce(new ApiFailure('Server Error!'))
  await state.choosePeriod('year')
  expect(state.period.value).toBe('day')

  // The owner closes the progress dialog with the back key, but the reply still comes.
  let answer = () => {}
  figures.mockReturnValueOnce(new Promise(resolve => (answer = () => resolve(read()))))
  const choice = state.choosePeriod('month')
  pageStack.top.value!.close()
  await choice
  expect(state.period.value).toBe('day')
  answer()
  await vi.waitFor(() => expect(state.figures.value.value?.period).toBe('month'))
  expect(state.period.value).toBe('month')

  figures.mockRejectedValueOnce(new ApiFailure(knownFailures.noNetwork))
  await state.choosePeriod('year')
  expect([state.period.value, state.figures.value.value]).toEqual(['year', undefined])
})
