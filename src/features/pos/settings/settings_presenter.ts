import { openScreen } from '../../../app/open_screen'
import { BasicProgressDialog } from '../../../common/ui/dialogs/basic_progress_dialog'
import { LocalDatabase } from '../data_layer/local_database/local_database'
import type { Settings } from '../data_layer/settings/settings'
import { SettingsApiRepository, type SettingsChange } from '../data_layer/settings/settings_api_repository'
import { SettingsPreferenceRepository } from '../data_layer/settings/settings_preference_repository'

/** Fetches and changes the sell settings. What fails reaches the caller. */
export class SettingsPresenter {
  readonly #repository = new SettingsApiRepository()
  readonly #basicProgressDialog = new BasicProgressDialog()

  /** Ends when the counter's copy is written, so that the next sale already counts by these settings. */
  async getPosSettings(): Promise<Settings | undefined> {
    const { owner } = LocalDatabase
    const settings = await this.#repository.getPosSettings()
    if (owner === LocalDatabase.owner) await new SettingsPreferenceRepository().setPosSetting(settings)
    return settings
  }

  /** Of the counter's copy, only what was posted changes. */
  postPosSettings(change: SettingsChange): Promise<void> {
    const changed = 'sms_invoice' in change ? { sms_invoice: Number(change.sms_invoice) } : { ...change }
    return this.#post(this.#repository.postPosSettings(change), changed)
  }

  postVatRegNumber(number: string, isShown: boolean): Promise<void> {
    return this.#post(this.#repository.postVatRegNumber(number, isShown), {
      vat_registration_number: number,
      show_vat_registration_number: Number(isShown),
    })
  }

  navigateToPrinterSettings() {
    openScreen('PrinterSettingsView')
  }

  async #post(request: Promise<void>, changed: Settings): Promise<void> {
    this.#basicProgressDialog.onStartShowing()
    try {
      await request
      await new SettingsPreferenceRepository().change(changed)
    } finally {
      this.#basicProgressDialog.onStopLoading()
    }
  }
}
