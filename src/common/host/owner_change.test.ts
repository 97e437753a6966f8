import 'fake-indexeddb/auto'
import { expect, it, vi } from 'vitest'
import { phone } from '../../../tests/played_phone'

/** Starts the module, which asks the host who is signed in. */
async function start(id: unknown) {
  vi.resetModules()
  phone.answers = { get_user_id: id }
  const { PlatformConnection } = await import('./platform_connection')
  const { Owner } = await import('./owner')
  Owner.loadClearOwnerData = async () => (await import('../../app/clear_owner_data')).clearOwnerData
  await new PlatformConnection().getData('get_user_id')
}

it('deletes the last owner’s data at the next start, but keeps the host’s preferences', async () => {
  phone.preferences = new Map([
    ['user_id', '1'],
    ['version', '300710'],
  ])
  await start('1')
  phone.preferences.set('pos_qr_code_data', '{}')
  for (const id of ['1', '', null, 7]) await start(id)
  expect(phone.preferences.has('pos_qr_code_data')).toBe(true)
  phone.preferences.set('user_id', '2')
  await start('2')
  const left = { user_id: '2', version: '300710', owner_id: '2' }
  await vi.waitFor(() => expect(Object.fromEntries(phone.preferences)).toEqual(left))
})

it('deletes at the next start what could not be deleted before', async () => {
  phone.preferences.clear()
  await start('1')
  const { PlatformConnection } = await import('./platform_connection')
  const units = async () => (await import('../../local_database/local_database')).LocalDatabase
  await (await units()).replaceBox('unitListBox', [{ id: 1 }])
  const clear = vi.spyOn(IDBObjectStore.prototype, 'clear').mockImplementation(() => {
    throw new Error('disk full')
  })
  await expect(new PlatformConnection().clearData()).rejects.toThrow('disk full')
  clear.mockRestore()
  await start('2')
  await vi.waitFor(async () => expect(await (await units()).records('unitListBox')).toEqual([]))
})
