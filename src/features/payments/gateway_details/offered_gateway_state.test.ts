/*
 * Checks how the status of an application and the type of the gateway decide the notice and the
 * buttons.
 */
import { expect, it } from 'vitest'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { JsonFields } from '../../../common/api/json_fields'
import { readGatewayDetails } from '../data/gateway_details'
import { OfferedGatewayState } from './offered_gateway_state'

// The look ignores upper and lower case, but the configure button needs exactly "verified". So
// "Verified" shows the success notice together with the button to apply. With the type "qr",
// `canConfigure` is false whatever the status.
it.each([
  { status: 'processing', look: 'news', button: undefined, canConfigure: true },
  { status: 'verified', look: 'success', button: 'configure', canConfigure: false },
  { status: 'Verified', look: 'success', button: 'apply', canConfigure: true },
  { status: 'REJECTED', look: 'refusal', button: 'apply', canConfigure: true },
  { status: 'COMPLETED', look: 'success', button: undefined, canConfigure: true },
  { status: undefined, look: undefined, button: 'apply', canConfigure: true },
  { status: 'pending', type: 'qr', look: 'news', button: undefined, canConfigure: false },
])('shows the right buttons for $status ($type)', ({ status, type = 'pgw', look, button, canConfigure }) => {
  // The message is present in all cases, so a missing notice comes from the status alone, as when
  // it is undefined.
  const reply = { faq: [], status, disclaimer_message: 'Soon' }
  const details = readGatewayDetails(new JsonFields(reply))
  const state = new OfferedGatewayState(
    pageStack.push(() => null),
    { details, type, gatewayKey: 'ssl' },
  )
  expect(state.disclaimer?.look).toBe(look)
  // `canGoOn` is asked first, because without it the page has no main button.
  expect(state.canGoOn ? (state.isVerified ? 'configure' : 'apply') : undefined).toBe(button)
  expect(state.canConfigure).toBe(canConfigure)
})
