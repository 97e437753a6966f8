import { missing } from '../../common/api/api_failure'
import { NetworkChecker } from '../../common/api/network_checker'
import type { StoreSettings } from './data/store_settings'

/** What a page shows of the store. It fails when that can't be had, and without a network in the way that waits for one. */
export async function settingsOnShow(asked: Promise<StoreSettings | undefined>): Promise<StoreSettings> {
  const settings = await asked
  if (settings) return settings
  await NetworkChecker.instance.insist()
  return missing()
}
