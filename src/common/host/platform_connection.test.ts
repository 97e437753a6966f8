import { expect, it, vi } from 'vitest'
import { phone } from '../../../tests/played_phone'
import { Owner } from './owner'
import { PlatformConnection } from './platform_connection'

const host = new PlatformConnection()
const contact = { customer_id: '7', customer_name: 'রহিমা', customer_mobile: '01711000501' }

it.each<[message: string, ask: () => Promise<unknown>, cases: [answer: unknown, result: unknown][]]>([
  [
    'emi',
    () => host.navigateToEmi(150, '{}'),
    [
      ['Success-payment-link:ok:456', '456'],
      ['Success-payment-link:ok:12.6', '13'],
      ['Success-payment-link:ok', undefined],
      ['Success-payment-link:ok:', undefined],
      ['Success-payment-link:ok:12a', undefined],
      ['Succeed,Success-payment-link:ok:456', undefined],
      ['failed:ok:456', undefined],
      [null, undefined],
    ],
  ],
  [
    'payment_link',
    () => host.navigateToPaymentLink(150, '12'),
    [
      ['sent', true],
      ['', false],
      [null, false],
      [1, false],
    ],
  ],
  [
    'customer_select',
    () => host.selectContact(),
    [
      [JSON.stringify(contact), contact],
      [JSON.stringify({ ...contact, customer_id: '' }), undefined],
      [JSON.stringify({ ...contact, customer_id: 7 }), undefined],
      ['{', undefined],
      ['', undefined],
    ],
  ],
  [
    'digital_payment_check',
    () => host.checkPaymentLinkAvailability(),
    [
      ['3', 3],
      ['3.5', 0],
      ['', 0],
      [null, 0],
      [3, 0],
    ],
  ],
])('reads the answer to "%s", and does not throw if it is unusable', async (message, ask, cases) => {
  for (const [answer, result] of cases) {
    phone.answers = { [message]: answer }
    expect(await ask(), `answer ${answer}`).toEqual(result)
  }
})

it('sends the amount of an order as a real number', async () => {
  phone.messages = []
  await host.navigateToPaymentLink(150, '12')
  expect(phone.messages).toEqual([['payment_link', '{"orderAmount":150.0,"order":"12"}']])
})

it('does not return a contact to the next owner', async () => {
  phone.answers = {
    customer_select: () => {
      Owner.signOut()
      return JSON.stringify(contact)
    },
  }
  expect(await host.selectContact()).toBeUndefined()
})

it('opens a page of the host once for two quick taps, but again after a second', async () => {
  const now = vi.spyOn(performance, 'now').mockReturnValue(5000)
  phone.messages = []
  phone.answers = { customer_select: () => new Promise(() => {}) }
  void host.selectContact()
  expect(await host.selectContact()).toBeUndefined()
  expect(phone.messages).toEqual([['customer_select']])

  now.mockReturnValue(6000)
  phone.answers = { customer_select: JSON.stringify(contact) }
  expect(await host.selectContact()).toEqual(contact)
  expect(await host.selectContact()).toEqual(contact)
})
