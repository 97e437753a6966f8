import { beforeEach, expect, it, vi } from 'vitest'
import { phone } from '../../../../tests/played_phone'
import { PlatformConnection } from '../platform_connection'
import { AppPreference } from './app_preference'
import { PreferenceRepository } from './preference_repository'

const fullDisk = () => {
  throw new Error('disk full')
}

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  phone.preferences = new Map([
    ['user_id', '42'],
    ['broken', '{'],
  ])
})

it('returns undefined for a missing key, and an empty text if the storage fails', async () => {
  expect(await AppPreference.getValue('pos_settings')).toBeUndefined()
  expect(await AppPreference.getResponseJson('broken')).toBeUndefined()
  phone.preferences.get = fullDisk
  phone.preferences.set = fullDisk
  expect(await AppPreference.getValue('pos_settings')).toBe('')
  expect(await AppPreference.setResponseJson('pos_settings', {})).toBe(false)
})

it('asks the host for the owner’s id only if none is stored, and does not store the answer', async () => {
  phone.answers = { get_user_id: '7' }
  expect(await PreferenceRepository.getUserId()).toBe('42')
  phone.preferences.delete('user_id')
  expect(await PreferenceRepository.getUserId()).toBe('7')
  expect(phone.preferences.has('user_id')).toBe(false)
})

it('removes the token even if nothing else can be deleted, and throws', async () => {
  await PreferenceRepository.setUserJWT('token')
  phone.preferences.clear = fullDisk
  await expect(new PlatformConnection().clearData()).rejects.toThrow()
  expect(await PreferenceRepository.getUserJWT()).toBeUndefined()
  await PreferenceRepository.setUserJWT('token')
  expect(await PreferenceRepository.getUserJWT()).toBe('token')
})

it('returns the last token if the key store fails, and can still remove it', async () => {
  const broken = () => {
    throw new Error('Keystore key generation failed')
  }
  phone.preferences = new Map()
  await PreferenceRepository.setUserJWT('older')
  phone.secrets.set = broken
  await PreferenceRepository.setUserJWT('new')
  expect(await PreferenceRepository.getUserJWT()).toBe('new')
  phone.secrets = Object.assign(new Map(), { get: broken, set: broken, delete: broken })
  expect(await PreferenceRepository.getUserJWT()).toBe('new')
  await AppPreference.clearAllPrefData()
  expect(await PreferenceRepository.getUserJWT()).toBeUndefined()
  phone.secrets = new Map()
})

it('can store a token again that was removed while it was being stored', async () => {
  phone.preferences = new Map()
  const keeping = PreferenceRepository.setUserJWT('same')
  await AppPreference.clearAllPrefData().catch(() => undefined)
  await keeping
  expect(await PreferenceRepository.getUserJWT()).toBeUndefined()
  await PreferenceRepository.setUserJWT('same')
  expect(await PreferenceRepository.getUserJWT()).toBe('same')
})
