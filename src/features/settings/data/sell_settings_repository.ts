import { KeptSellSettings } from './kept_sell_settings'
import type { SellSettings } from './sell_settings'
import { type SellSettingsChange, SellSettingsRequests } from './sell_settings_requests'

/** How often a change was sent: what was read before is out of date. */
let changes = 0

/**
 * The sell settings. Each request ends when the counter's copy is written too, so that the next sale already counts by
 * them.
 */
export class SellSettingsRepository {
  readonly #api = new SellSettingsRequests()
  readonly #copy = new KeptSellSettings()

  async getSettings(): Promise<SellSettings | undefined> {
    const changesBefore = changes
    const settings = await this.#api.getSettings()
    if (changes !== changesBefore) return this.getSettings()
    if (settings) await this.#copy.set(settings)
    return settings
  }

  /** Of the counter's copy, only what was posted changes. */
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
