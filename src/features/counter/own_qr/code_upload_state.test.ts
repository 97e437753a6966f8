import { beforeEach, expect, it } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { CachedSellSettings } from '../../settings/data/cached_sell_settings'
import { CodeUploadState } from './code_upload_state'
import { cacheCode, getCachedCode } from './own_code_repository'

const picture = { path: '/storage/x/qr.png', name: 'qr.png', bytes: new Blob(['new']) }
let backend: ReturnType<typeof playBackend>

beforeEach(async () => {
  backend = playBackend()
  phone.preferences.clear()
  await cacheCode({ account_type: { en: 'Old' }, image: '/old.png' })
  await new CachedSellSettings().set({ has_qr_code: 0 })
})

async function uploadFrom(isFromPayment: boolean) {
  const page = pageStack.push<boolean>(() => null)
  const state = new CodeUploadState(page, isFromPayment)
  await state.data.load()
  state.picture.value = picture
  return { page, saved: state.save() }
}

it('closes the page during a payment before the new code has been read back', async () => {
  await backend.answer({ method: 'GET', path: 'pos/v1/qr-code', delay: 200 })
  const { page, saved } = await uploadFrom(true)
  expect(await page.result).toBe(true)
  expect(await getCachedCode()).toBeUndefined()
  expect((await new CachedSellSettings().get())?.has_qr_code).toBe(1)
  await saved
  expect(JSON.parse(phone.preferences.get('pos_qr_code_data')!)).toEqual({
    account_type: { key: 'bkash', en: 'Bkash', bn: 'বিকাশ' },
    image: expect.any(String),
  })
})

it.each([
  ['the new one cannot be read back', { method: 'GET', status: 500 }],
  ['the reply gets lost', { method: 'POST', isLost: true }],
])('deletes the old code from the phone, even if %s', async (_, answer) => {
  await backend.answer({ path: 'pos/v1/qr-code', ...answer })
  const { page, saved } = await uploadFrom(false)
  await saved
  expect(page.isOpen).toBe(true)
  expect(await getCachedCode()).toBeUndefined()
})
