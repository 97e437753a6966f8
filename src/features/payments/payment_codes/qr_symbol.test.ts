import { expect, it, vi } from 'vitest'
import { QrSymbol } from './qr_symbol'

it.each([
  ['a code', 2900, 'svg'],
  ['an error for a text that is too long', 3300, 'p'],
])('shows %s', (_, length, element) => {
  vi.spyOn(console, 'error').mockReturnValue()
  expect(QrSymbol({ text: 'a'.repeat(length), size: 180 }).type).toBe(element)
})
