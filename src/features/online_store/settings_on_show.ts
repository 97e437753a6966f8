import { NetworkChecker } from '../../common/api/network_checker'
import type { WebstoreSettings } from './data/webstore_settings'

/** What a page shows of the store: null when it can't be had. Without a network the page waits for one instead. */
export async function settingsOnShow(
  asked: Promise<WebstoreSettings | undefined>,
): Promise<WebstoreSettings | null> {
  const settings = await asked
  if (!settings) await NetworkChecker.instance.insist()
  return settings ?? null
}
