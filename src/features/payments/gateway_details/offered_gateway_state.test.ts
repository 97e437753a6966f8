import { expect, it } from 'vitest'
import '../../../../tests/played_phone'
import { JsonFields } from '../../../common/api/json_fields'
import { readGatewayDetails } from '../data/gateway_details'
import { OfferedGatewayState } from './offered_gateway_state'

const [blue, red, green] = ['#218492', '#DC3044', '#39B54A']

it.each([
  { status: 'processing', color: blue, button: undefined, canConfigure: true },
  { status: 'verified', color: green, button: 'configure', canConfigure: false },
  { status: 'Verified', color: green, button: 'apply', canConfigure: true },
  { status: 'REJECTED', color: red, button: 'apply', canConfigure: true },
  { status: 'COMPLETED', color: green, button: undefined, canConfigure: true },
  { status: undefined, color: undefined, button: 'apply', canConfigure: true },
  { status: 'pending', type: 'qr', color: blue, button: undefined, canConfigure: false },
])('an application that is $status ($type)', ({ status, type = 'pgw', color, button, canConfigure }) => {
  const reply = { faq: [], status, disclaimer_message: 'Soon' }
  const details = readGatewayDetails(new JsonFields(reply))
  const state = new OfferedGatewayState({ details, type, gatewayKey: 'ssl' })
  expect(state.disclaimer?.textColor).toBe(color)
  expect(state.canGoOn ? (state.isVerified ? 'configure' : 'apply') : undefined).toBe(button)
  expect(state.canConfigure).toBe(canConfigure)
})
