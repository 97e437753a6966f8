import { CachedSellSettings } from './cached_sell_settings'
import type { SellSettings } from './sell_settings'
import { type SellSettingsChange, SellSettingsRequests } from './sell_settings_requests'

/** The number of changes sent so far. If it grows while the settings are being read, they are read again. */
let changes = 0

/**
 * Reads and changes the sell settings. Each method resolves after the phone's copy is updated, so that the
 * counter already uses the new settings for the next sale.
 */
export class SellSettingsRepository {
  readonly #api = new SellSettingsRequests()
  readonly #copy = new CachedSellSettings()

  async getSettings(): Promise<SellSettings | undefined> {
    const changesBefore = changes
    const settings = await this.#api.getSettings()
    if (changes !== changesBefore) return this.getSettings()
    if (settings) await this.#copy.set(settings)
    return settings
  }

  /** Sends the change of one setting, then changes only this setting in the phone's copy. */
  async postChange(change: SellSettingsChange): Promise<void> {
    await counted(this.#api.postChange(change))
    await this.#copy.change('sms_invoice' in change ? { sms_invoice: Number(change.sms_invoice) } : change)
  }

  async postRegistration(number: string, isShown: boolean): Promise<void> {
    await counted(this.#api.postRegistration(number, isShown))
    await this.#copy.change({
      vat_registration_number: number,
      show_vat_registration_number: Number(isShown),
    })
  }
}

const counted = (change: Promise<void>) =>
  change.finally(() => {
    changes += 1
  })
