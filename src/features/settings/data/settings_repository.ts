import type { Settings } from './settings'
import { SettingsApiRepository, type SettingsChange } from './settings_api_repository'
import { SettingsPreferenceRepository } from './settings_preference_repository'

/** How often a change was sent: what was read before is out of date. */
let changes = 0

/**
 * The sell settings. Each request ends when the counter's copy is written too, so that the next sale already counts by
 * them.
 */
export class SettingsRepository {
  readonly #api = new SettingsApiRepository()
  readonly #copy = new SettingsPreferenceRepository()

  async getPosSettings(): Promise<Settings | undefined> {
    const changesBefore = changes
    const settings = await this.#api.getPosSettings()
    if (changes !== changesBefore) return this.getPosSettings()
    if (settings) await this.#copy.setPosSetting(settings)
    return settings
  }

  /** Of the counter's copy, only what was posted changes. */
  async postPosSettings(change: SettingsChange): Promise<void> {
    await counted(this.#api.postPosSettings(change))
    await this.#copy.change('sms_invoice' in change ? { sms_invoice: Number(change.sms_invoice) } : change)
  }

  async postVatRegNumber(number: string, isShown: boolean): Promise<void> {
    await counted(this.#api.postVatRegNumber(number, isShown))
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
