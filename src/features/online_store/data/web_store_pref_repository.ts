import { AppPreference } from '../../../common/host/preferences/app_preference'
import { readKeptCopy } from '../../../common/host/preferences/read_kept_copy'
import { cachedFormOf, readCachedWebstoreSettings, type WebstoreSettings } from './webstore_settings'

const key = 'WEB_STORE_SETTINGS_PREF'
const outdatedKey = 'WEB_STORE_SETTINGS_OUTDATED'

/** The phone's copy of the store's settings. */
export class WebStorePrefRepository {
  getWebStoreSettings(): Promise<WebstoreSettings | undefined> {
    return readKeptCopy(key, readCachedWebstoreSettings)
  }

  async setWebStoreSettings(settings: WebstoreSettings): Promise<void> {
    const isKept = await AppPreference.setResponseJson(key, cachedFormOf(settings))
    if (isKept) await this.setOutdated(false)
  }

  /** Whether the back-end may have taken a change that the copy doesn't show. */
  async isOutdated(): Promise<boolean> {
    return (await AppPreference.getValue(outdatedKey)) === 'true'
  }

  /** Holds until the next settings are kept, also by another screen or after the module was closed. */
  async setOutdated(isOutdated: boolean): Promise<void> {
    await AppPreference.setValue(outdatedKey, String(isOutdated))
  }
}
