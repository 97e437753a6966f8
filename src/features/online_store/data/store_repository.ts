import { isOffline, Refusal, throwMissing } from '../../../common/api/api_failure'
import { changeCachedCopy } from '../../../common/host/preferences/read_cached_copy'
import { cachePartner, getCachedPartner, type Partner } from '../../../common/receipts/partner'
import type { Picture } from '../../../platform/pictures'
import { CachedStoreSettings } from './cached_store_settings'
import { StoreRequests, type StoreSettingsEdit } from './store_requests'
import { type StoreSettings, withLink } from './store_settings'

/** Counts the changes by all screens. Settings that were requested before the last change are outdated. */
let changes = 0

/**
 * The online store's data. The phone keeps a copy of the settings, which is also used without a network.
 * Methods that change the settings return the new ones, or undefined if the change was saved but couldn't be
 * read back.
 */
export class StoreRepository extends StoreRequests {
  readonly #cached = new CachedStoreSettings()

  /**
   * Returns the phone's copy of the settings. Requests new ones if there is no copy or if it is outdated; if
   * that fails, returns the outdated copy. Undefined if there is none.
   */
  async getCachedSettings(): Promise<StoreSettings | undefined> {
    return (await this.getCurrentSettings()) ?? this.#cached.get()
  }

  /** Returns settings that aren't outdated, which can be passed on to forms. Undefined if there are none. */
  async getCurrentSettings(): Promise<StoreSettings | undefined> {
    const cached = await this.#cached.get()
    return cached && !(await this.#cached.isOutdated()) ? cached : this.renewSettings()
  }

  /** Returns true if the back-end may have a change that the phone's copy lacks. */
  isOutdated(): Promise<boolean> {
    return this.#cached.isOutdated()
  }

  /** Requests the settings and stores them on the phone. On failure, returns undefined and keeps the copy. */
  async renewSettings(): Promise<StoreSettings | undefined> {
    try {
      return await this.#ask()
    } catch (error) {
      console.error(error)
      return undefined
    }
  }

  /** Returns the link to the store. Undefined if the phone has no copy of the settings. */
  async getWebLink(): Promise<string | undefined> {
    if (!(await this.#cached.get())) return undefined
    return (await this.getCachedSettings())?.webLink
  }

  editSettings(edit: StoreSettingsEdit): Promise<StoreSettings | undefined> {
    return this.#change(() => this.postSettings(edit), edit)
  }

  updateAddress(address: string): Promise<StoreSettings | undefined> {
    return this.#change(() => this.postAddress(address), { address })
  }

  updateLogo(logo: Picture): Promise<StoreSettings | undefined> {
    return this.#change(() => this.postLogo(logo))
  }

  /**
   * Switches the SMS about orders on or off. The back-end can only reverse its current state, so that state
   * is read first: an earlier request may have arrived although its reply got lost.
   */
  async switchSms(wish: 0 | 1): Promise<StoreSettings | undefined> {
    const settings = (await this.#ask()) ?? throwMissing()
    return settings.isWebstoreSmsActive === wish ? settings : this.#change(() => this.flipSms())
  }

  async #ask(): Promise<StoreSettings | undefined> {
    const cached = await this.#cached.get()
    const changesBefore = changes
    const settings = await this.getSettings()
    if (changes !== changesBefore) return this.#ask()
    if (settings) {
      await Promise.all([
        this.#cached.set(settings),
        cached && updateShopOnReceipts(changeOfShop(cached, settings)),
      ])
    }
    return settings
  }

  /**
   * Sends a change. Marks the phone's copy as outdated before the request. The mark stays until the change is
   * refused or new settings are stored. `known` holds the changed values, which are written into the copy at
   * once: without a network, the counter reads there whether the store is published.
   */
  async #change(send: () => Promise<void>, known: StoreSettings = {}): Promise<StoreSettings | undefined> {
    const wasOutdated = await this.#cached.isOutdated()
    await this.#cached.setOutdated(true)
    let isRefused = false
    try {
      await send()
      await updateShopOnReceipts(changeOfShop({}, known))
      await changeCachedCopy(this.#cached.get, cached => this.#cached.set(withLink({ ...cached, ...known })))
    } catch (error) {
      isRefused = error instanceof Refusal || isOffline(error)
      throw error
    } finally {
      changes += 1
      await this.#cached.setOutdated(wasOutdated || !isRefused)
    }
    return this.renewSettings()
  }
}

type ShopChange = Pick<Partner, 'name' | 'address'>

/**
 * Returns the name and address that differ from the copy. They were changed on another phone, or by a request
 * whose reply got lost. Only the address can become empty.
 */
const changeOfShop = (cached: StoreSettings, { name, address }: StoreSettings): ShopChange => ({
  ...(name && name !== cached.name && { name }),
  ...(address !== cached.address && { address }),
})

/**
 * Updates the shop's name and address for receipts. Does nothing if the phone hasn't stored the shop: the
 * counter will then request it with its new data.
 */
function updateShopOnReceipts(change: ShopChange) {
  return changeCachedCopy(getCachedPartner, shop => cachePartner({ ...shop, ...change }))
}
