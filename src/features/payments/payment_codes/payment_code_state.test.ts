import { expect, it, vi } from 'vitest'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { PaymentCodeState, pdfName } from './payment_code_state'

it.each([
  ['QR1', new Date(2023, 0, 1), 5000],
  ['QR397', new Date(2023, 0, 26, 11, 5, 42), 1234.3181],
])('names a saved code %s after the current time', (name, now, milliseconds) => {
  expect(pdfName(now, milliseconds)).toBe(name)
})

it('ends the sale only once, and closes the page even if no other page is below it', async () => {
  const page = pageStack.push(() => null)
  const endSale = vi.fn(async () => undefined)
  const code = { qr_code: '000201', qr_id: undefined, mtb_account_number: undefined }
  const payment = { gateway: {}, amount: 105, orderId: '41', customer: {}, endSale, code }
  const state = new PaymentCodeState(page, payment)
  await Promise.all([state.leave(), state.leave()])
  expect([endSale.mock.calls.length, page.isOpen]).toEqual([1, false])
})
