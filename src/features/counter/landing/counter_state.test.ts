import 'fake-indexeddb/auto'
import { expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { Cart } from '../cart/cart'
import { CounterState } from './counter_state'

it('sells with the last known VAT until the current one is loaded', async () => {
  playBackend()
  let paint = () => {}
  vi.stubGlobal('requestAnimationFrame', (then: () => void) => {
    paint = then
  })
  phone.preferences.set('pos_settings', '{"vat_percentage":"7.5"}')
  const page = pageStack.push<boolean>(() => null)
  const { sale, settings } = new CounterState(page, { isOrderUpdate: false, isQuickSellFirst: true })
  await vi.waitFor(() => expect(settings.value.value).toBe(true))
  const vatOfNext = () => {
    sale.addQuickSellItem('', 100)
    return new Cart().sale.products?.at(-1)?.vatPercentage
  }
  expect(vatOfNext()).toBe(7.5)
  paint()
  await vi.waitFor(() => expect(vatOfNext()).toBe(5))
})

it('waits for a connection when it first opens and nobody replies, then opens with the right VAT', async () => {
  playBackend()
  phone.preferences.clear()
  phone.hasInternet = false
  const { fetch } = globalThis
  vi.stubGlobal('fetch', () => new Promise(() => {}))
  const page = pageStack.push<boolean>(() => null)
  const { sale, settings } = new CounterState(page, { isOrderUpdate: false, isQuickSellFirst: true })
  await vi.waitFor(() => expect(settings.progress.value).toBe('offline'))
  vi.stubGlobal('fetch', fetch)
  await vi.waitFor(() => expect(settings.value.value).toBe(true))
  sale.addQuickSellItem('', 100)
  expect(new Cart().sale.products?.at(-1)?.vatPercentage).toBe(5)
})

it.each([
  ['the first sale, if one request for the settings fails', 1, [5, 5]],
  ['the second sale, if two requests fail', 2, [0, 5]],
])('knows the VAT from %s', async (_, times, vat) => {
  const backend = playBackend()
  phone.preferences.clear()
  await backend.answer({ path: 'pos/v1/settings', status: 500, times })
  const page = pageStack.push<boolean>(() => null)
  const { sale, settings } = new CounterState(page, { isOrderUpdate: false, isQuickSellFirst: true })
  const vatOfNext = () => {
    sale.addQuickSellItem('', 100)
    return new Cart().sale.products?.at(-1)?.vatPercentage
  }
  await vi.waitFor(() => expect(settings.value.value).toBe(true))
  const first = vatOfNext()
  pageStack.push(() => null).close()
  await vi.waitFor(() => expect([first, vatOfNext()]).toEqual(vat))
})

it('logs the owner out only once if the token is refused at the first opening', async () => {
  const backend = playBackend()
  phone.preferences.clear()
  await backend.answer({ path: '*', status: 401, times: 4 })
  const page = pageStack.push<boolean>(() => null)
  const { settings } = new CounterState(page, { isOrderUpdate: false, isQuickSellFirst: true })
  await vi.waitFor(() => expect(settings.value.value).toBe(true))
  expect(phone.messages.filter(([name]) => name === 'logout_from_app')).toHaveLength(1)
})
