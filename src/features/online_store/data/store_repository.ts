import { isOffline, missing, Refusal } from '../../../common/api/api_failure'
import { changeKeptCopy } from '../../../common/host/preferences/read_kept_copy'
import { getKeptPartner, keepPartner, type Partner } from '../../../common/receipts/partner'
import type { Picture } from '../../../platform/pictures'
import { KeptStoreSettings } from './kept_store_settings'
import { StoreRequests, type StoreSettingsEdit } from './store_requests'
import { type StoreSettings, withLink } from './store_settings'

/** How often any screen has changed the settings: what was read before is out of date. */
let changes = 0

/**
 * The online store's data for every screen. The settings are kept on the phone, where they also answer offline. Each
 * change gives them as they stand afterwards; nothing when it was saved, but they could not be read back.
 */
export class StoreRepository extends StoreRequests {
  readonly #kept = new KeptStoreSettings()

  /**
   * The kept settings, however old; the back-end is asked only when there are none, or when they are known to be
   * outdated. Nothing when neither has them.
   */
  async getKeptSettings(): Promise<StoreSettings | undefined> {
    return (await this.getCertainSettings()) ?? this.#kept.get()
  }

  /** For a page that hands them on to forms: what is known to be outdated doesn't stand in for what can't be had. */
  async getCertainSettings(): Promise<StoreSettings | undefined> {
    const kept = await this.#kept.get()
    return kept && !(await this.#kept.isOutdated()) ? kept : this.renewSettings()
  }

  /** Whether the back-end may have taken a change that the kept settings don't show. */
  isOutdated(): Promise<boolean> {
    return this.#kept.isOutdated()
  }

  /** Asks the back-end and keeps the answer. Nothing when it gives none: the kept settings then stay. */
  async renewSettings(): Promise<StoreSettings | undefined> {
    try {
      return await this.#ask()
    } catch (error) {
      console.error(error)
      return undefined
    }
  }

  /** Where customers find the store; nothing when the phone has never heard of it. */
  async getWebLink(): Promise<string | undefined> {
    if (!(await this.#kept.get())) return undefined
    return (await this.getKeptSettings())?.webLink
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

  /** The back-end can only flip what it has. So it is asked first: an earlier wish may have arrived unheard. */
  async switchSms(wish: 0 | 1): Promise<StoreSettings | undefined> {
    const settings = (await this.#ask()) ?? missing()
    return settings.isWebstoreSmsActive === wish ? settings : this.#change(() => this.flipSms())
  }

  async #ask(): Promise<StoreSettings | undefined> {
    const kept = await this.#kept.get()
    const changesBefore = changes
    const settings = await this.getSettings()
    if (changes !== changesBefore) return this.#ask()
    if (settings) {
      await Promise.all([this.#kept.set(settings), kept && renewShop(changeOfShop(kept, settings))])
    }
    return settings
  }

  /**
   * The kept settings count as outdated from before the request until its refusal, or until there are new ones. What is
   * known of those can't wait for them: the counter asks whether the store is published when there is no network.
   */
  async #change(send: () => Promise<void>, known: StoreSettings = {}): Promise<StoreSettings | undefined> {
    const wasOutdated = await this.#kept.isOutdated()
    await this.#kept.setOutdated(true)
    let isRefused = false
    try {
      await send()
      await renewShop(changeOfShop({}, known))
      await changeKeptCopy(this.#kept.get, kept => this.#kept.set(withLink({ ...kept, ...known })))
    } catch (error) {
      isRefused = error instanceof Refusal || isOffline(error)
      throw error
    } finally {
      changes += 1
      await this.#kept.setOutdated(wasOutdated || !isRefused)
    }
    return this.renewSettings()
  }
}

type ShopChange = Pick<Partner, 'name' | 'address'>

/** What has been changed on another phone, or by a request whose answer got lost. An address can be emptied. */
const changeOfShop = (kept: StoreSettings, { name, address }: StoreSettings): ShopChange => ({
  ...(name && name !== kept.name && { name }),
  ...(address !== kept.address && { address }),
})

/** The whole business has changed: its receipts follow. A shop that the counter doesn't know yet is fetched whole. */
function renewShop(change: ShopChange) {
  return changeKeptCopy(getKeptPartner, shop => keepPartner({ ...shop, ...change }))
}
