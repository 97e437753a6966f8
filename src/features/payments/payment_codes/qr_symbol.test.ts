import { expect, it, vi } from 'vitest'
import { QrSymbol } from './qr_symbol'

it.each([
  ['a code', 2900, 'svg'],
  ['a notice in place of what no symbol holds', 3300, 'p'],
])('draws %s', (_, length, element) => {
  vi.spyOn(console, 'error').mockReturnValue()
  expect(QrSymbol({ text: 'a'.repeat(length), size: 180 }).type).toBe(element)
})
