import { ApiFailure } from '../../../../common/api/api_failure'
import { Constants } from '../../../../common/formats/constants'
import { WebStoreApiRepository, type WebStoreSettingsEdit } from './web_store_api_repository'
import { WebStorePrefRepository } from './web_store_pref_repository'
import type { WebstoreSettings } from './webstore_settings'

/** The online store's data for every screen. The settings are kept on the phone, where they also answer offline. */
export class WebStoreRepository {
  readonly #cache = new WebStorePrefRepository()
  readonly #api = new WebStoreApiRepository()

  /** The kept settings, however old; only without any the back-end is asked. Nothing when neither has them. */
  async getWebStoreSettingsFetch(): Promise<WebstoreSettings | undefined> {
    return (await this.#cache.getWebStoreSettings()) ?? this.getWebStoreSettingsApiCall()
  }

  /** Asks the back-end and keeps the answer. Nothing when it gives none: the kept settings then stay. */
  async getWebStoreSettingsApiCall(): Promise<WebstoreSettings | undefined> {
    try {
      const settings = await this.#api.getWebStoreSettings()
      if (settings) await this.#cache.setWebStoreSettings(settings)
      return settings
    } catch (error) {
      console.error(error)
      return undefined
    }
  }

  /**
   * Gives the settings as they stand afterwards; nothing when they were changed but could not be read back. An answer
   * with a code is a refusal, whatever the code.
   */
  async postStoreSettingsEditApiCall(edit: WebStoreSettingsEdit): Promise<WebstoreSettings | undefined> {
    const { code, message } = await this.#api.postWebStoreSettingsEdit(edit)
    if (code !== undefined) throw new ApiFailure(message || Constants.genericError)
    return this.getWebStoreSettingsApiCall()
  }
}
