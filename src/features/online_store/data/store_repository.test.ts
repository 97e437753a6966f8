import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { AppConfig } from '../../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../../common/api/configurations/flavor_configuration'
import { Owner } from '../../../common/host/owner'
import { cachePartner, getCachedPartner } from '../../../common/receipts/partner'
import { StoreRepository } from './store_repository'

const repository = new StoreRepository()
const request = vi.fn<(url: string, init: RequestInit) => Promise<Response>>()
const banner = { id: 7, banner_id: 3, image_link: '/3.png', title: 'ঈদ', description: '', is_published: 1 }
const shared = {
  name: 'রহিমা স্টোর',
  sub_domain: 'rahima',
  has_webstore: 1,
  is_webstore_published: 0,
  logo: '/logo.png',
  delivery_charge: 60,
  is_inventory_empty: 0,
  address: 'ঢাকা',
  wallet: '12.5',
  is_webstore_sms_active: 1,
  published_products: 4,
  banner,
  url: 'https://shop.example',
}

beforeEach(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  phone.answers = { get_jwt: 'token' }
  phone.preferences.clear()
  request.mockReset()
  vi.stubGlobal('fetch', request)
})

const replyWith = (...bodies: object[]) => {
  for (const body of bodies) request.mockResolvedValueOnce(Response.json(body))
}

it.each([
  ['on the shared address', shared, 'https://shop.example/rahima', false],
  ['with "null" for a domain', { ...shared, own_domain: 'null' }, 'https://shop.example/rahima', false],
  ['on its own domain', { own_domain: 'rahima.example' }, 'rahima.example', true],
])('stores the settings of a store %s on the phone', async (_, settings, webLink, hasOwnDomain) => {
  replyWith({ webstore_settings: settings })
  const fetched = await repository.getCachedSettings()
  expect(fetched).toMatchObject({ webLink, hasOwnDomain })
  expect(await new StoreRepository().getCachedSettings()).toEqual(fetched)
  expect(request).toHaveBeenCalledTimes(1)
})

it('stores no settings without an address, and replaces an unreadable copy', async () => {
  replyWith({ webstore_settings: { is_webstore_published: 1, url: 'https://shop.example' } })
  expect(await repository.getCachedSettings()).toBeUndefined()
  phone.preferences.set('WEB_STORE_SETTINGS_PREF', '{"is_webstore_published":"1"}')
  replyWith({ webstore_settings: shared })
  expect(await repository.getCachedSettings()).toMatchObject({ isWebstorePublished: 0 })
})

it('requests the settings until a change was read back, and returns the old copy if that fails', async () => {
  replyWith({ webstore_settings: shared }, { message: 'ok' }, { message: 'busy' })
  await repository.getCachedSettings()
  expect(await repository.editSettings({ isWebstorePublished: 1 })).toBeUndefined()

  replyWith({ message: 'busy' }, { webstore_settings: { ...shared, sub_domain: 'new' } })
  expect(await new StoreRepository().getCachedSettings()).toMatchObject({
    subDomain: 'rahima',
    isWebstorePublished: 1,
  })
  expect(await new StoreRepository().getWebLink()).toBe('https://shop.example/new')
  await new StoreRepository().getCachedSettings()
  expect(request).toHaveBeenCalledTimes(5)
})

it('ignores settings that were requested before another screen changed them', async () => {
  let answerLate = (_: Response) => {}
  request.mockReturnValueOnce(
    new Promise(resolve => {
      answerLate = resolve
    }),
  )
  const early = repository.getCachedSettings()
  await vi.waitFor(() => expect(request).toHaveBeenCalled())
  const published = { ...shared, is_webstore_published: 1 }
  replyWith({ message: 'ok' }, { webstore_settings: published }, { webstore_settings: published })
  await new StoreRepository().editSettings({ isWebstorePublished: 1 })
  answerLate(Response.json({ webstore_settings: shared }))
  expect(await early).toMatchObject({ isWebstorePublished: 1 })
  expect(await repository.getCachedSettings()).toMatchObject({ isWebstorePublished: 1 })
})

it('updates the name and address for receipts if the phone has stored the shop', async () => {
  request.mockImplementation(async () => Response.json({ message: 'ok' }))
  await repository.updateAddress('Khulna')
  expect(await getCachedPartner()).toBeUndefined()

  await cachePartner({ name: 'রহিমা স্টোর', mobile: '01711000501' })
  await repository.editSettings({ name: 'Rahima Bazar' })
  await repository.updateAddress('Khulna')
  expect(await getCachedPartner()).toMatchObject({
    name: 'Rahima Bazar',
    mobile: '01711000501',
    address: 'Khulna',
  })
  await repository.updateAddress('')
  expect(await getCachedPartner()).toMatchObject({ name: 'Rahima Bazar', address: '' })
})

it('does not store the name of the shop for receipts after its owner has left', async () => {
  request.mockImplementation(async () => Response.json({ message: 'ok' }))
  await cachePartner({ name: 'রহিমা স্টোর', mobile: '01711000501' })
  vi.spyOn(phone.preferences, 'get').mockImplementationOnce(key => {
    const cached = new Map(phone.preferences).get(key)
    phone.preferences.clear()
    Owner.signOut()
    return cached
  })
  await repository.editSettings({ name: 'Rahima Bazar' })
  expect(await getCachedPartner()).toBeUndefined()
})

const picture = { path: '/storage/a.png', name: 'a.png', bytes: new Blob() }
it.each<[string, () => Promise<unknown>]>([
  ['address', () => repository.updateAddress('')],
  ['logo', () => repository.updateLogo(picture)],
  ['banner', () => repository.saveBanner({ picked: { id: 1 } })],
  ['home page', () => repository.saveHomePage('{}')],
  ['links', () => repository.saveSocialLinks({ email: '' })],
])('throws when the back-end refuses the %s in the code of its reply', async (_, change) => {
  replyWith({ code: 422, message: 'Not allowed.' })
  await expect(change()).rejects.toThrow('Not allowed.')
  expect(request).toHaveBeenCalledTimes(1)
})

it('reads the settings back after a change, and keeps the old ones after a refusal', async () => {
  replyWith({ message: 'ok' }, { webstore_settings: { ...shared, is_webstore_published: 1 } })
  expect(await repository.editSettings({ isWebstorePublished: 1 })).toMatchObject({
    isWebstorePublished: 1,
  })
  const form = request.mock.calls[0]![1].body as FormData
  expect([...form]).toEqual([['is_webstore_published', '1']])

  replyWith({ code: 200, message: 'Not yet.' })
  await expect(repository.editSettings({ isWebstorePublished: 0 })).rejects.toThrow('Not yet.')
  expect(await repository.getCachedSettings()).toMatchObject({ isWebstorePublished: 1 })
})

it('does not reverse the SMS switch when a change is repeated after a lost reply', async () => {
  const backend = playBackend()
  const sms = { method: 'POST', path: 'pos/v1/toggle-webstore-sms-activation' }
  expect(await repository.getCachedSettings()).toMatchObject({ isWebstoreSmsActive: 1 })
  await backend.answer({ ...sms, isLost: true })
  await expect(repository.switchSms(0)).rejects.toThrow()
  expect(await new StoreRepository().getCachedSettings()).toMatchObject({ isWebstoreSmsActive: 0 })
  expect(await repository.switchSms(0)).toMatchObject({ isWebstoreSmsActive: 0 })

  await backend.answer({ ...sms, body: { code: 422, message: 'Not allowed.' } })
  await expect(repository.switchSms(1)).rejects.toThrow('Not allowed.')
  const asked = (await backend.requests()).length
  expect(await repository.getCachedSettings()).toMatchObject({ isWebstoreSmsActive: 0 })
  expect(await backend.requests()).toHaveLength(asked)
})

it('updates the name for receipts although the reply to the change got lost', async () => {
  const backend = playBackend()
  await cachePartner({ name: 'রহিমা স্টোর', address: 'ঢাকা' })
  await repository.getCachedSettings()
  await backend.answer({ method: 'POST', path: 'pos/v1/webstore-settings', isLost: true })
  await expect(repository.editSettings({ name: 'Rahima Bazar' })).rejects.toThrow()
  await repository.getCachedSettings()
  expect(await getCachedPartner()).toMatchObject({ name: 'Rahima Bazar', address: 'ঢাকা' })
})
