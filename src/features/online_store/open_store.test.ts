import { expect, it, vi } from 'vitest'
import '../../../tests/played_phone'
import { pageStack } from '../../app/page_stack'
import { LaunchUtils } from '../../common/host/launch_utils'
import { StoreRepository } from './data/store_repository'
import { addressOf, openStore } from './open_store'

it.each([
  ['rahima.example', 'https://rahima.example'],
  ['http://rahima.example', 'http://rahima.example'],
  ['HTTPS://rahima.example', 'HTTPS://rahima.example'],
])('opens %s at %s', (link, address) => expect(addressOf(link)).toBe(address))

it('opens no browser if the owner has opened another page before the link arrives', async () => {
  const open = vi.spyOn(LaunchUtils, 'openUrl').mockResolvedValue()
  vi.spyOn(StoreRepository.prototype, 'getWebLink').mockResolvedValue('rahima.example')
  const page = pageStack.push(() => null)
  const late = openStore(page, new StoreRepository())
  const above = pageStack.push(() => null)
  await late
  expect(open).not.toHaveBeenCalled()
  above.close()
  await openStore(page, new StoreRepository())
  expect(open).toHaveBeenCalledExactlyOnceWith('https://rahima.example')
})
