import { throwMissing } from '../../common/api/api_failure'
import { network } from '../../common/api/network'
import type { StoreSettings } from './data/store_settings'

/**
 * Returns the settings for a page, and throws if there are none. Without a network, the failure makes
 * `Loaded` wait for one.
 */
export async function requireSettings(asked: Promise<StoreSettings | undefined>): Promise<StoreSettings> {
  const settings = await asked
  if (settings) return settings
  await network.assertOnline()
  return throwMissing()
}
