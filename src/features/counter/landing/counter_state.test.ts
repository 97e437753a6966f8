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

it('sells with the right VAT even if the first reply to its very first opening is lost', async () => {
  const backend = playBackend()
  phone.preferences.clear()
  await backend.answer({ path: 'pos/v1/settings', isLost: true })
  const page = pageStack.push<boolean>(() => null)
  const { sale, settings } = new CounterState(page, { isOrderUpdate: false, isQuickSellFirst: true })
  await vi.waitFor(() => expect(settings.value.value).toBe(true))
  sale.addQuickSellItem('', 100)
  expect(new Cart().sale.products?.at(-1)?.vatPercentage).toBe(5)
})
