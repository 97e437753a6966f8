import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../tests/played_backend'
import { phone } from '../../../tests/played_phone'
import { type Handle, pageStack } from '../../app/page_stack'
import { AppConfig } from '../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../common/api/configurations/flavor_configuration'
import { toasts } from '../../common/ui/toasts/toasts'
import { CachedSellSettings } from './data/cached_sell_settings'
import { SellSettingsState } from './sell_settings_state'

const cached = () => JSON.parse(phone.preferences.get('pos_settings')!)
let posted: string[]

beforeEach(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  phone.answers = { get_jwt: 'token' }
  posted = []
  vi.stubGlobal('fetch', async (_: string, { body }: { body?: FormData }) => {
    if (body) posted.push([...body].map(field => field.join('=')).join('&'))
    return Response.json({ message: 'ok' })
  })
})

async function open(settings: object | null) {
  phone.preferences.set('pos_settings', JSON.stringify(settings))
  const state = new SellSettingsState({ isOpen: true } as Handle)
  await state.settings.load()
  return state
}

it.each([
  ['5', true, '5'],
  ['0.00', true, '0.00'],
  ['0.0', false, ''],
  ['0', false, ''],
  ['', false, ''],
  [null, false, ''],
])('shows a stored VAT of %j: switched on %j, text %j', async (vat_percentage, isOn, text) => {
  const { vat } = await open({ vat_percentage })
  expect([vat.isOn.value, !vat.isEditing.value, vat.input.value]).toEqual([isOn, isOn, text])
})

it('changes only the sent setting, in the phone’s copy and on the page', async () => {
  const state = await open({ vat_percentage: '5', sms_invoice: 0, has_qr_code: 1 })
  await state.editVat()
  state.vat.input.value = '1'
  await state.toggleSms()
  expect(cached()).toMatchObject({ vat_percentage: '5', sms_invoice: 1 })
  expect([state.vat.text.value, state.vat.input.value, state.vat.isEditing.value]).toEqual(['5', '1', true])

  state.vat.input.value = '15'
  await state.editVat()
  expect(state.vat.text.value).toBe('15')
  await state.toggleVat()
  expect(state.vat.input.value).toBe('')
  expect(cached()).toMatchObject({ vat_percentage: '0', sms_invoice: 1, has_qr_code: 1 })
  expect(posted).toEqual(['sms_invoice=1', 'vat_percentage=15', 'vat_percentage=0'])
})

it('stores the first VAT of a shop without settings on the phone, so that the counter uses it', async () => {
  const state = await open(null)
  await state.toggleVat()
  state.vat.input.value = '7.5'
  await state.editVat()
  expect(state.vat.text.value).toBe('7.5')
  expect(await new CachedSellSettings().getQuickSellVat()).toBe(7.5)
})

it('switches the display of the VAT registration number, and warns if there is no number', async () => {
  const hidden = await open({ vat_registration_number: '0037', show_vat_registration_number: 0 })
  expect([hidden.registration.isOn.value, hidden.registration.isEditing.value]).toEqual([false, false])
  await hidden.toggleRegistration()
  expect(cached().show_vat_registration_number).toBe(1)
  await hidden.editRegistration()
  hidden.registration.input.value = '12'
  await hidden.toggleRegistration()
  expect(cached()).toMatchObject({ vat_registration_number: '0037', show_vat_registration_number: 0 })

  const missing = await open({})
  await missing.toggleRegistration()
  await missing.editRegistration()
  expect(toasts.toasts.value.at(-1)?.kind).toBe('warning')
  expect(posted).toEqual(
    [1, 0].map(isShown => `vat_registration_number=0037&show_vat_registration_number=${isShown}`),
  )
})

it('ignores further taps until the reply to the first change, even if back is pressed', async () => {
  const state = await open({ sms_invoice: 0, vat_percentage: '5' })
  const first = state.toggleSms()
  pageStack.back()
  await Promise.all([state.toggleSms(), state.toggleVat()])
  expect([state.isSmsOn.value, state.vat.isOn.value]).toEqual([true, true])
  await first
  await state.toggleSms()
  expect([state.isSmsOn.value, posted]).toEqual([false, ['sms_invoice=1', 'sms_invoice=0']])
})

const onScreen = ({ vat, isSmsOn, registration }: SellSettingsState) =>
  [...vat.all, isSmsOn, ...registration.all].map(({ value }) => value)

it.each(['toggleVat', 'toggleSms', 'toggleRegistration'] as const)(
  'restores the old values after a refused %s, and shows the new ones after a lost reply',
  async change => {
    phone.preferences.clear()
    const backend = playBackend()
    const state = new SellSettingsState(pageStack.push(() => null))
    await state.settings.load()
    const former = onScreen(state)
    for (const refusal of [{ status: 422 }, { body: { code: 422, message: 'Not allowed.' } }]) {
      await backend.answer({ method: 'POST', path: 'pos/v1/*', ...refusal })
      await state[change]()
      expect(onScreen(state)).toEqual(former)
    }

    await backend.answer({ method: 'POST', path: 'pos/v1/*', isLost: true })
    await state[change]()
    await vi.waitFor(() => expect(onScreen(state)).not.toEqual(former))
  },
)

it('shows what another phone has changed, and the phone’s copy if the request fails', async () => {
  const backend = playBackend()
  const state = await open({ vat_percentage: '7.5', sms_invoice: 1 })
  expect([state.vat.text.value, state.isSmsOn.value]).toEqual(['5', false])
  expect(await new CachedSellSettings().getQuickSellVat()).toBe(5)
  await backend.answer({ path: 'pos/v1/settings', status: 500 })
  expect((await open({ vat_percentage: '7.5' })).vat.text.value).toBe('7.5')
})
