import { beforeEach, expect, it, vi } from 'vitest'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { CachedStoreSettings } from '../data/cached_store_settings'
import { StoreRepository } from '../data/store_repository'
import { StoreSettingsState } from './store_settings_state'

const cached = { isWebstorePublished: 0, isWebstoreSmsActive: 1, webLink: 'https://shop.example/rahima' }
let state: StoreSettingsState

beforeEach(async () => {
  phone.preferences.clear()
  await new CachedStoreSettings().set(cached)
  state = new StoreSettingsState(pageStack.push(() => null))
  await state.settings.load()
})

const switches = () => {
  const { isWebstorePublished, isWebstoreSmsActive } = state.settings.value.value ?? {}
  return [isWebstorePublished, isWebstoreSmsActive]
}

it('moves the switch at once, and moves it back after a refusal', async () => {
  const publish = vi.spyOn(StoreRepository.prototype, 'editSettings')
  publish.mockRejectedValueOnce(new ApiFailure('Not yet.'))
  const toggled = state.togglePublished()
  expect(switches()).toEqual([1, 1])
  await toggled
  expect(publish).toHaveBeenCalledWith({ isWebstorePublished: 1 })
  expect(switches()).toEqual([0, 1])
})

it.each([
  ['the settings that the back-end returns', { ...cached, isWebstoreSmsActive: 1 }, 1],
  ['the new position of the switch if the settings could not be read back', undefined, 0],
])('shows %s', async (_, settings, expected) => {
  vi.spyOn(StoreRepository.prototype, 'switchSms').mockResolvedValueOnce(settings)
  await state.toggleSms()
  expect(switches()).toEqual([0, expected])
})

it('hides outdated settings that could not be reloaded, and shows them after a retry', async () => {
  await new CachedStoreSettings().setOutdated(true)
  vi.spyOn(StoreRepository.prototype, 'renewSettings').mockResolvedValueOnce(undefined)
  const edited = state.edit('name', 'রহিমা স্টোর')
  pageStack.back()
  await edited
  expect(state.settings.value.value).toBeUndefined()
  vi.spyOn(StoreRepository.prototype, 'renewSettings').mockResolvedValueOnce({ name: 'Rahima Bazar' })
  await state.settings.load()
  expect(state.settings.value.value).toEqual({ name: 'Rahima Bazar' })
})
