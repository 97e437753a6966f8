import { expect, it } from 'vitest'
import '../../../../tests/played_phone'
import { pdfName } from './qr_details_state'

it.each([
  ['QR1', new Date(2023, 0, 1), 5000],
  ['QR397', new Date(2023, 0, 26, 11, 5, 42), 1234.3181],
])('names a saved code %s by the clock', (name, now, milliseconds) => {
  expect(pdfName(now, milliseconds)).toBe(name)
})
