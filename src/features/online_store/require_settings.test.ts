import { expect, it } from 'vitest'
import { playBackend } from '../../../tests/played_backend'
import { phone } from '../../../tests/played_phone'
import { pageStack } from '../../app/page_stack'
import { StoreChecklistState } from './checklist/store_checklist_state'

it('waits for a network if there is none, and offers a retry after a failure', async () => {
  const backend = playBackend()
  const { settings, steps } = new StoreChecklistState(pageStack.push(() => null))
  phone.isConnected = false
  await settings.load()
  expect(settings.progress.value).toBe('offline')

  phone.isConnected = true
  await backend.answer({ path: 'pos/v1/webstore-settings', status: 500 })
  await settings.load()
  expect(settings.progress.value).toBe('failed')
  await settings.load()
  expect(steps.value).toHaveLength(3)
})
