import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { pageStack } from '../../../app/page_stack'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { toasts } from '../../../common/ui/toasts/toasts'
import { RegistrationPreviewState } from '../registration/registration_preview_state'
import { RegistrationState } from '../registration/registration_state'
import { DeliverySettingsState } from './delivery_settings_state'

let backend: ReturnType<typeof playBackend>

beforeEach(() => {
  backend = playBackend()
  toasts.toasts.value = []
})

async function open() {
  const state = new DeliverySettingsState(pageStack.push(() => null))
  await state.settings.load()
  return state
}

const posted = async () =>
  (await backend.requests()).filter(({ method }) => method === 'POST').flatMap(({ fields }) => fields)

it('switches between the shop and the courier, and never turns both off', async () => {
  const vendor = { bn: 'পেপারফ্লাই', key: 'paperfly' }
  // The reply doesn't say whether the shop is registered. The courier can be chosen then.
  const data = { delivery_vendors: [vendor], delivery_method: 'own_delivery' }
  await backend.answer({ path: 'pos/v1/delivery/settings', body: { data } })
  await backend.answer({ method: 'POST', path: 'pos/v1/delivery/select-method', body: { code: 200 } })
  const state = await open()
  expect(state.settings.value.value?.delivery_charge).toBe('0')
  await state.toggleOwnDelivery()
  expect([state.isOwnDelivery.value, await posted()]).toEqual([true, []])
  await state.toggleCourier()
  expect(state.isOwnDelivery.value).toBe(false)
  await state.toggleCourier()
  expect(state.isOwnDelivery.value).toBe(true)
  await backend.answer({ method: 'POST', path: 'pos/v1/delivery/select-method', body: { code: 422 } })
  await state.toggleCourier()
  expect(state.isOwnDelivery.value).toBe(true)
})

it.each([
  { typed: '12.5', sent: '13', shown: '13' },
  { typed: '', sent: '0', shown: '0' },
  { typed: '1200', sent: '1200', shown: '60', told: 'error', staysOpen: true },
  { typed: '1.2.3', shown: '60', told: 'warning', staysOpen: true },
  { typed: '-5', shown: '60', told: 'warning', staysOpen: true },
])('saves the delivery charge "$typed", or shows why it is refused', async example => {
  const { typed, sent, shown, told = 'success', staysOpen = false } = example
  const state = await open()
  await state.editCharge()
  state.chargeInput.value = typed
  await state.editCharge()
  expect(await posted()).toEqual(sent === undefined ? [] : [['delivery_charge', sent]])
  expect(state.settings.value.value?.delivery_charge).toBe(shown)
  expect(state.isChargeEditing.value).toBe(staysOpen)
  expect(state.chargeInput.value).toBe(staysOpen ? typed : shown)
  expect(toasts.toasts.value.at(-1)?.kind).toBe(told)
})

it('registers the shop only once if the reply gets lost, and shows that it is registered', async () => {
  const state = await open()
  expect(state.settings.value.value?.is_registered_for_delivery).toBe(0)
  const form = new RegistrationState(pageStack.push(() => null))
  Object.assign(form.shop, {
    merchantName: 'রহিমা স্টোর',
    merchantMobile: '01711000500',
    businessType: 'মুদি দোকান',
    address: 'ঢাকা',
    district: 'Dhaka',
    thana: 'Mirpur',
    accountType: 'mobile',
    paymentMethod: 'bkash',
    accountName: 'রহিমা আক্তার',
    accountNumber: '01711000500',
  })
  const register = () =>
    new RegistrationPreviewState(
      pageStack.push(() => null),
      form.register,
    ).register()

  const ask = vi.spyOn(DialogHelper, 'ask').mockResolvedValue(true)
  await backend.answer({ method: 'POST', path: 'pos/v1/delivery/register', isLost: true })
  await register()
  await vi.waitFor(() => expect(state.settings.value.value?.is_registered_for_delivery).toBe(1))
  await register()
  expect(ask.mock.calls.map(([dialog]) => dialog)).toEqual([
    DialogEnum.deliveryRegistrationFailed,
    DialogEnum.deliveryRegistrationSuccess,
  ])
  const sent = (await backend.requests()).filter(({ path }) => path.endsWith('delivery/register'))
  expect(sent).toHaveLength(1)
  state.dispose()
})
