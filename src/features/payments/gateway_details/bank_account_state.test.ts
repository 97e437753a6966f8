/*
 * Checks how loading the bank account reports a failure, with and without a network.
 */
import { expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { BankAccountState } from './bank_account_state'

it('waits for a network without a dialog, and opens a dialog for any other failure', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined)
  const backend = playBackend()
  const page = pageStack.push(() => null)
  // Without passed details, each load has to ask the back-end.
  const { details } = new BankAccountState(page, undefined)
  phone.isConnected = false
  await details.load()
  // The same page is still on top, so no dialog was opened over it.
  expect([pageStack.top.value, details.progress.value]).toEqual([page, 'offline'])
  phone.isConnected = true
  await backend.answer({ path: '*', status: 500 })
  await details.load()
  // With the network back, status 500 puts a dialog on top.
  expect(pageStack.top.value!.dialog.label).toBe('সফল হয় নি।')
})
