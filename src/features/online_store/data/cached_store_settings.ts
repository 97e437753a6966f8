import { AppPreference } from '../../../common/host/preferences/app_preference'
import { readCachedCopy } from '../../../common/host/preferences/read_cached_copy'
import { readCachedStoreSettings, type StoreSettings, storedFormOf } from './store_settings'

const key = 'WEB_STORE_SETTINGS_PREF'
const outdatedKey = 'WEB_STORE_SETTINGS_OUTDATED'

/** The phone's copy of the store's settings. */
export class CachedStoreSettings {
  get(): Promise<StoreSettings | undefined> {
    return readCachedCopy(key, readCachedStoreSettings)
  }

  async set(settings: StoreSettings): Promise<void> {
    const isStored = await AppPreference.setResponseJson(key, storedFormOf(settings))
    if (isStored) await this.setOutdated(false)
  }

  /** Returns true if the back-end may have a change that the copy lacks. */
  async isOutdated(): Promise<boolean> {
    return (await AppPreference.getValue(outdatedKey)) === 'true'
  }

  /** Marks the copy as outdated until new settings are stored. The mark survives a restart of the module. */
  async setOutdated(isOutdated: boolean): Promise<void> {
    await AppPreference.setValue(outdatedKey, String(isOutdated))
  }
}
