import { AppPreference } from '../../../common/host/preferences/app_preference'
import { readCachedCopy } from '../../../common/host/preferences/read_cached_copy'
import { keptFormOf, readKeptStoreSettings, type StoreSettings } from './store_settings'

const key = 'WEB_STORE_SETTINGS_PREF'
const outdatedKey = 'WEB_STORE_SETTINGS_OUTDATED'

/** The phone's copy of the store's settings. */
export class KeptStoreSettings {
  get(): Promise<StoreSettings | undefined> {
    return readCachedCopy(key, readKeptStoreSettings)
  }

  async set(settings: StoreSettings): Promise<void> {
    const isKept = await AppPreference.setResponseJson(key, keptFormOf(settings))
    if (isKept) await this.setOutdated(false)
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
