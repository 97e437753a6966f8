import { missing } from '../../common/api/api_failure'
import { NetworkChecker } from '../../common/api/network_checker'
import type { WebstoreSettings } from './data/webstore_settings'

/** What a page shows of the store. It fails when that can't be had, and without a network in the way that waits for one. */
export async function settingsOnShow(
  asked: Promise<WebstoreSettings | undefined>,
): Promise<WebstoreSettings> {
  const settings = await asked
  if (settings) return settings
  await NetworkChecker.instance.insist()
  return missing()
}
