import { expect, it } from 'vitest'
import { phone } from '../../../tests/played_phone'
import { hasOpenedDashboard } from './dashboard_opened'

it('returns true only if the phone has stored that the dashboard was opened', async () => {
  expect(await hasOpenedDashboard()).toBe(false)
  phone.preferences.set('WEB_STORE_DASHBOARD_INITIATE', 'TRUE')
  expect(await hasOpenedDashboard()).toBe(true)
  phone.preferences.get = () => {
    throw new Error('disk full')
  }
  expect(await hasOpenedDashboard()).toBe(false)
})
