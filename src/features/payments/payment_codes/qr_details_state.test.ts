import 'fake-indexeddb/auto'
import { expect, it } from 'vitest'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { SaleCustomer } from '../../counter/cart/sale'
import { pdfName, QRDetailsState } from './qr_details_state'

it.each([
  ['QR1', new Date(2023, 0, 1), 5000],
  ['QR397', new Date(2023, 0, 26, 11, 5, 42), 1234.3181],
])('names a saved code %s by the clock', (name, now, milliseconds) => {
  expect(pdfName(now, milliseconds)).toBe(name)
})

it.each(['', 'updateOrder'] as const)(
  'goes also where nothing lies below to lead back to (%s)',
  async mode => {
    const page = pageStack.push(() => null)
    const qr = { qr_code: '000201', qr_id: undefined, mtb_account_number: undefined }
    const state = new QRDetailsState(page, {
      gateway: {},
      amount: 105,
      orderId: '41',
      customer: new SaleCustomer(),
      mode,
      qr,
    })
    await state.leave()
    expect(page.isOpen).toBe(false)
  },
)
