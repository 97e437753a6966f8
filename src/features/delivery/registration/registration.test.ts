import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { told } from '../../../../tests/told'
import { pageStack } from '../../../app/page_stack'
import { RegistrationPreviewState } from './registration_preview_state'
import { RegistrationState } from './registration_state'

let backend: ReturnType<typeof playBackend>

beforeEach(() => {
  backend = playBackend()
})

it.each([
  [
    { body: { info: { contact_number: '+8801711000500', mobile_banking_providers: ['nagad'] } } },
    '01711000500',
    'nagad',
  ],
  [{ body: { info: { contact_number: '01711000500', mobile_banking_providers: [] } } }, '', 'bkash'],
  [{ body: { message: 'Successful' } }, '', 'bkash'],
  [{ status: 404 }, '', 'bkash'],
])('fills in the form from the reply %j', async (answer, mobile, provider) => {
  await backend.answer({ path: 'pos/v1/delivery/registration-info', ...answer })
  const state = new RegistrationState(pageStack.push(() => null))
  await state.info.load()
  expect([state.info.progress.value, state.mobile.value, state.provider.value]).toEqual([
    'answered',
    mobile,
    provider,
  ])
})

async function refuse(error_messages?: object) {
  const body = { code: 422, message: 'No.', error_messages }
  await backend.answer({ method: 'POST', path: 'pos/v1/delivery/register', body })
  const { register } = new RegistrationState(pageStack.push(() => null))
  const page = pageStack.push<'phone_number_error'>(() => null)
  return { page, registration: new RegistrationPreviewState(page, register).register() }
}

it.each([
  [{ contact_number: '', email: 'Taken.', company_ref_id: 'Unknown.' }, ['Taken.']],
  [{ contact_number: '' }, []],
])('stays on the page when the courier replies with the errors %j', async (errors, texts) => {
  const { page, registration } = await refuse(errors)
  await registration
  expect([told(), pageStack.top.value]).toEqual([texts, page])
})

it('returns to the form when the registration has failed', async () => {
  const { page, registration } = await refuse()
  await vi.waitFor(() => expect(told()).toEqual(['No.']))
  pageStack.top.value!.close(true)
  await registration
  expect(await page.result).toBeUndefined()
})

it('requests the key for banks before it sends a bank account, if the prefill has failed', async () => {
  await backend.answer({ path: 'pos/v1/delivery/registration-info', status: 500, times: 2 })
  await backend.answer({ method: 'POST', path: 'pos/v1/delivery/register', body: { code: 200 } })
  const state = new RegistrationState(pageStack.push(() => null))
  await state.info.load()
  state.accountType.value = 'bank'
  void state.openPreview()
  await expect(state.register()).rejects.toThrow('Server Error!')
  await state.register()
  const sent = (await backend.requests()).filter(({ method }) => method === 'POST')
  expect(sent.map(({ fields }) => new Map(fields).get('payment_method'))).toEqual(['beftn'])
})
