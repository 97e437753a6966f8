/*
 * Checks that the switch of a gateway ends up where the back-end stands when the reply to a change
 * doesn't arrive.
 */
import { expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { pageStack } from '../../../app/page_stack'
import { CredentialsRepository } from '../data/credentials_repository'
import { GatewayRepository } from '../data/gateway_repository'
import { ActiveGatewayState } from './active_gateway_state'

it.each([
  ['reached the back-end', { isLost: true }, true],
  ['never reached it', { status: 0 }, false],
])('shows the state at the back-end after a lost reply to a change that %s', async (_, answer, isActive) => {
  // Keeps the expected failures out of the test output.
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = playBackend()
  const credentials = new Map([
    ['storeId', 'rahima'],
    ['password', 'right'],
  ])
  // Stores credentials first, so that there is a gateway to load. It starts switched off.
  await new CredentialsRepository().save('aamarpay', '3', credentials)
  const details = await new GatewayRepository().getDetails('aamarpay', 'pgw')
  const state = new ActiveGatewayState(
    pageStack.push(() => null),
    details,
    'pgw',
  )
  expect(state.isActive.value).toBe(false)
  await backend.answer({ path: 'v1/partners/reseller-payment/update-status', ...answer })
  // Goes from off to on, which asks for no confirmation, so the test needn't answer a dialog.
  await state.toggle()
  expect(state.isActive.value).toBe(isActive)
})
