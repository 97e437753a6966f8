/*
 * Runs the web store repository with its real API and preference classes, replacing just `fetch`
 * and the phone beneath them. Each test queues replies in the order in which the requests will use
 * them up, then checks what is returned and what was kept. Since kept settings are answered before
 * the network is asked, the preferences must be empty when a test begins.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { phone } from '../../../../../tests/played_phone'
import { AppConfig } from '../../../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../../../common/api/configurations/flavor_configuration'
import { WebStoreRepository } from './web_store_repository'

const repository = new WebStoreRepository()
const request = vi.fn<(url: string, init: RequestInit) => Promise<Response>>()
const shared = { is_webstore_published: 0, url: 'https://shop.example', sub_domain: 'rahima' }

beforeEach(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  phone.answers = { get_jwt: 'token' }
  phone.preferences.clear()
  // Also drops queued replies that a test left unused, which would otherwise answer the next one.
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
])('keeps a store %s, and asks no second time', async (_, settings, webLink, hasOwnDomain) => {
  replyWith({ webstore_settings: settings })
  const fetched = await repository.getWebStoreSettingsFetch()
  expect(fetched).toMatchObject({ webLink, hasOwnDomain })
  // A new repository has nothing in memory, so an equal result must come from the preferences.
  expect(await new WebStoreRepository().getWebStoreSettingsFetch()).toEqual(fetched)
  expect(request).toHaveBeenCalledTimes(1)
})

it('keeps nothing of a store without an address, and takes a spoilt copy for none', async () => {
  // Without `sub_domain` no link can be built, so the settings count as none.
  replyWith({ webstore_settings: { is_webstore_published: 1, url: 'https://shop.example' } })
  expect(await repository.getWebStoreSettingsFetch()).toBeUndefined()
  // The flag is a text here where the reader wants a whole number; the copy is passed over and the
  // queued reply is used.
  phone.preferences.set('WEB_STORE_SETTINGS_PREF', '{"is_webstore_published":"1"}')
  replyWith({ webstore_settings: shared })
  expect(await repository.getWebStoreSettingsFetch()).toMatchObject({ isWebstorePublished: 0 })
})

it('reads the settings back after a change, and keeps the old ones after a refusal', async () => {
  // The first reply answers the change, the second the reading back that follows it.
  replyWith({ message: 'ok' }, { webstore_settings: { ...shared, is_webstore_published: 1 } })
  expect(await repository.postStoreSettingsEditApiCall({ webStorePublish: 1 })).toMatchObject({
    isWebstorePublished: 1,
  })
  const form = request.mock.calls[0]![1].body as FormData
  expect([...form]).toEqual([['is_webstore_published', '1']])

  // Even the code 200 means refusal, as any code does. No further reply is queued, so the 1
  // expected below comes from the copy kept after the first change.
  replyWith({ code: 200, message: 'Not yet.' })
  await expect(repository.postStoreSettingsEditApiCall({ webStorePublish: 0 })).rejects.toThrow('Not yet.')
  expect(await repository.getWebStoreSettingsFetch()).toMatchObject({ isWebstorePublished: 1 })
})
