import { expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { BankAccountState } from './bank_account_state'

type Backend = ReturnType<typeof playBackend>

it.each([
  ['without a network', 'ইন্টারনেট কানেকশন নেই', () => Object.assign(phone, { isConnected: false })],
  ['when it fails', 'সফল হয় নি।', (backend: Backend) => backend.answer({ path: '*', status: 500 })],
])('leaves only what tells why %s', async (_, label, fail) => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined)
  await fail(playBackend())
  const page = pageStack.push(() => null)
  await new BankAccountState(page, undefined).details.load()
  expect(pageStack.entries.value.slice(-2)).toEqual([
    page,
    expect.objectContaining({ dialog: expect.objectContaining({ label }) }),
  ])
})
