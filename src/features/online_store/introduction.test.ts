import { expect, it } from 'vitest'
import { phone } from '../../../tests/played_phone'
import { isStoreIntroduced } from './introduction'

it('returns true only if the phone has stored that the dashboard was opened', async () => {
  expect(await isStoreIntroduced()).toBe(false)
  phone.preferences.set('WEB_STORE_DASHBOARD_INITIATE', 'TRUE')
  expect(await isStoreIntroduced()).toBe(true)
  phone.preferences.get = () => {
    throw new Error('disk full')
  }
  expect(await isStoreIntroduced()).toBe(false)
})
