/*
 * Stores the settings under one key. `cachedFormOf` and the cached reader must agree on the JSON
 * names, such as `sub_domain` for `subDomain`, or a value is lost between writing and reading.
 */
import { AppPreference } from '../../../../common/host/preferences/app_preference'
import { readKeptCopy } from '../../../../common/host/preferences/read_kept_copy'
import { cachedFormOf, readCachedWebstoreSettings, type WebstoreSettings } from './webstore_settings'

const key = 'WEB_STORE_SETTINGS_PREF'

/** The phone's copy of the store's settings. */
export class WebStorePrefRepository {
  getWebStoreSettings(): Promise<WebstoreSettings | undefined> {
    return readKeptCopy(key, readCachedWebstoreSettings)
  }

  async setWebStoreSettings(settings: WebstoreSettings): Promise<void> {
    await AppPreference.setResponseJson(key, cachedFormOf(settings))
  }
}
