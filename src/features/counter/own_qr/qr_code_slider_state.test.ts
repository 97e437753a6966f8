import { beforeEach, expect, it, vi } from 'vitest'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { SettingsPreferenceRepository } from '../../settings/data/settings_preference_repository'
import { PosPreferenceRepository } from '../cart/pos_preference_repository'
import { PosOrderApiRepository } from '../orders/pos_order_api_repository'
import { QRCodeSliderState } from './qr_code_slider_state'

const backEnd = PosOrderApiRepository.prototype
const oldCode = { account_type: { en: 'Nagad' }, image: '/old.png' }
const newCode = { account_type: { en: 'Bkash' }, image: '/new.png' }
const picture = { path: '/storage/x/qr.png', name: 'qr.png', bytes: new Blob() }

beforeEach(async () => {
  phone.preferences.clear()
  await PosPreferenceRepository.setQRCodeData(oldCode)
  await new SettingsPreferenceRepository().setPosSetting({ has_qr_code: 0 })
  const account_types = [{ key: 'bkash', en: 'Bkash', bn: 'বিকাশ' }]
  vi.spyOn(backEnd, 'getQrCodeSliderData').mockResolvedValue({ account_types })
})

async function uploadFrom(isFromPayment: boolean) {
  const upload = vi.spyOn(backEnd, 'postQRCode').mockResolvedValue()
  const page = pageStack.push<boolean>(() => null)
  const state = new QRCodeSliderState(page, isFromPayment)
  await state.data.load()
  state.picture.value = picture
  return { upload, page, saved: state.save() }
}

it('goes on with the payment before the new code has been read back', async () => {
  let readBack = (_: typeof newCode) => {}
  vi.spyOn(backEnd, 'getQrCodeData').mockReturnValue(
    new Promise(resolve => {
      readBack = resolve
    }),
  )
  const { upload, page, saved } = await uploadFrom(true)
  expect(await page.result).toBe(true)
  expect(upload).toHaveBeenCalledWith('Bkash', picture)
  expect((await new SettingsPreferenceRepository().getPosSetting())?.has_qr_code).toBe(1)
  readBack(newCode)
  await saved
  expect(await PosPreferenceRepository.getQRCodeData()).toEqual(newCode)
})

it('never leaves the old code on the phone, even when the new one cannot be read back', async () => {
  vi.spyOn(backEnd, 'getQrCodeData').mockRejectedValue(new ApiFailure('No Internet Found!'))
  const { page, saved } = await uploadFrom(false)
  await saved
  expect(page.isOpen).toBe(true)
  expect(await PosPreferenceRepository.getQRCodeData()).toBeUndefined()
})
