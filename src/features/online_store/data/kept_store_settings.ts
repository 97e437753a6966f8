import { AppPreference } from '../../../common/host/preferences/app_preference'
import { readKeptCopy } from '../../../common/host/preferences/read_kept_copy'
import { keptFormOf, readKeptStoreSettings, type StoreSettings } from './store_settings'

const key = 'WEB_STORE_SETTINGS_PREF'
const outdatedKey = 'WEB_STORE_SETTINGS_OUTDATED'

/** The phone's copy of the store's settings. */
export class KeptStoreSettings {
  get(): Promise<StoreSettings | undefined> {
    return readKeptCopy(key, readKeptStoreSettings)
  }

  async set(settings: StoreSettings): Promise<void> {
    const isKept = await AppPreference.setResponseJson(key, keptFormOf(settings))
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
