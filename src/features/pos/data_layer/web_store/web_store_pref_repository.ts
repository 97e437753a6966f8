import { JsonFields } from '../../../../common/data_layer/api/json_fields'
import { AppPreference } from '../../../../common/data_layer/app_preference/app_preference'
import { cachedFormOf, readCachedWebstoreSettings, type WebstoreSettings } from './webstore_settings'

const key = 'WEB_STORE_SETTINGS_PREF'

/** The phone's copy of the store's settings. */
export class WebStorePrefRepository {
  /** Nothing also when the copy is spoilt: it is fetched anew then. */
  async getWebStoreSettings(): Promise<WebstoreSettings | undefined> {
    const json = await AppPreference.getResponseJson(key)
    try {
      return json === undefined ? undefined : readCachedWebstoreSettings(new JsonFields(json, key))
    } catch {
      return undefined
    }
  }

  async setWebStoreSettings(settings: WebstoreSettings): Promise<void> {
    await AppPreference.setResponseJson(key, cachedFormOf(settings))
  }
}
