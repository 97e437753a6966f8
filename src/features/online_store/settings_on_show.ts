import { missing } from '../../common/api/api_failure'
import { network } from '../../common/api/network'
import type { StoreSettings } from './data/store_settings'

/** What a page shows of the store. It fails when that can't be had, and without a network in the way that waits for one. */
export async function settingsOnShow(asked: Promise<StoreSettings | undefined>): Promise<StoreSettings> {
  const settings = await asked
  if (settings) return settings
  await network.insist()
  return missing()
}
