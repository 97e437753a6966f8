import { expect, it, vi } from 'vitest'
import { playBackend } from '../../../tests/played_backend'
import { ApiFailure } from '../../common/api/api_failure'
import { ApplicationRepository } from './data/application_repository'
import { SectionRepository } from './data/section_repository'
import { PaymentCodeRepository } from './payment_codes/payment_code_repository'

const section = { key: 'ssl', category_code: 'business' }
const order = { orderId: '41', amount: 105, gateway: { method_name: 'shapla' }, customer: {} }
const code = { qr_code: '000201', qr_id: 'QR-1', mtb_account_number: '0012' }

it.each<[what: string, reply: object, ask: () => Promise<unknown>, given: unknown]>([
  ['the request for a payment code', { qr: code }, () => new PaymentCodeRepository().makeCode(order), code],
  [
    'an application',
    { data: { title: 'Sent' } },
    () => new ApplicationRepository().apply('ssl'),
    { title: 'Sent' },
  ],
  ['the answers of a section', {}, () => new SectionRepository().saveAnswers(section, new Map()), undefined],
])('accepts code 201 in the reply to %s, and throws after a refusal', async (_, reply, ask, given) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = playBackend()
  await backend.answer({ path: '*', status: 201, body: { code: 201, ...reply } })
  expect(await ask()).toEqual(given)
  await backend.answer({ path: '*', body: { code: 403, message: 'Not yours' } })
  await expect(ask()).rejects.toThrow(ApiFailure)
})
