import { Refusal } from '../../../common/api/api_failure'
import { Constants } from '../../../common/formats/constants'
import { changeKeptCopy } from '../../../common/host/preferences/read_kept_copy'
import type { Picture } from '../../../platform/pictures'
import type { Partner } from '../../counter/cart/partner'
import { PosPreferenceRepository } from '../../counter/cart/pos_preference_repository'
import { WebStoreApiRepository, type WebStoreSettingsEdit } from './web_store_api_repository'
import { WebStorePrefRepository } from './web_store_pref_repository'
import type { WebstoreSettings } from './webstore_settings'

/** How often any screen has changed the settings: what was read before is out of date. */
let changes = 0

/**
 * The online store's data for every screen. The settings are kept on the phone, where they also answer offline. Each
 * change gives them as they stand afterwards; nothing when it was saved, but they could not be read back.
 */
export class WebStoreRepository extends WebStoreApiRepository {
  readonly #cache = new WebStorePrefRepository()

  /**
   * The kept settings, however old; the back-end is asked only when there are none, or when they are known to be
   * outdated. Nothing when neither has them.
   */
  async getWebStoreSettingsFetch(): Promise<WebstoreSettings | undefined> {
    const kept = await this.#cache.getWebStoreSettings()
    if (kept && !(await this.#cache.isOutdated())) return kept
    return (await this.getWebStoreSettingsApiCall()) ?? kept
  }

  /** Asks the back-end and keeps the answer. Nothing when it gives none: the kept settings then stay. */
  async getWebStoreSettingsApiCall(): Promise<WebstoreSettings | undefined> {
    const changesBefore = changes
    try {
      const settings = await this.getWebStoreSettings()
      if (changes !== changesBefore) return this.getWebStoreSettingsApiCall()
      if (settings) await this.#cache.setWebStoreSettings(settings)
      return settings
    } catch (error) {
      console.error(error)
      return undefined
    }
  }

  /** Where customers find the store; nothing when the phone has never heard of it. */
  async getWebLink(): Promise<string | undefined> {
    if (!(await this.#cache.getWebStoreSettings())) return undefined
    return (await this.getWebStoreSettingsFetch())?.webLink
  }

  /** An answer with a code is a refusal, whatever the code. */
  async postStoreSettingsEditApiCall(edit: WebStoreSettingsEdit): Promise<WebstoreSettings | undefined> {
    const { code, message } = await this.postWebStoreSettingsEdit(edit)
    if (code !== undefined) throw new Refusal(message || Constants.genericError)
    const { name, webStorePublish } = edit
    if (name !== undefined) await renewShop({ name })
    return this.#readBack(webStorePublish)
  }

  async updateAddress(address: string): Promise<WebstoreSettings | undefined> {
    await this.postWebStoreAddress(address)
    await renewShop({ address })
    return this.#readBack()
  }

  async updateLogo(logo: Picture): Promise<WebstoreSettings | undefined> {
    await this.postPartnerLogo(logo)
    return this.#readBack()
  }

  async updateSMSValue(): Promise<WebstoreSettings | undefined> {
    await this.postSMSToggle()
    return this.#readBack()
  }

  /** Whether the store is published can't wait for the answer: the counter asks for it when there is no network. */
  async #readBack(isWebstorePublished?: 0 | 1) {
    changes += 1
    if (isWebstorePublished !== undefined) {
      const { getWebStoreSettings, setWebStoreSettings } = this.#cache
      await changeKeptCopy(getWebStoreSettings, kept => setWebStoreSettings({ ...kept, isWebstorePublished }))
    }
    await this.#cache.setOutdated()
    return this.getWebStoreSettingsApiCall()
  }
}

/** The whole business has changed: its receipts follow. A shop that the counter doesn't know yet is fetched whole. */
function renewShop(change: Pick<Partner, 'name' | 'address'>) {
  const { getPartnerData, setPartnerData } = new PosPreferenceRepository()
  return changeKeptCopy(getPartnerData, shop => setPartnerData({ ...shop, ...change }))
}
