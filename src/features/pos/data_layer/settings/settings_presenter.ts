import { openScreen } from '../../../../app/open_screen'
import { BasicProgressDialog } from '../../../../common/utils/basic_progress_dialog'
import type { Settings } from './settings'
import { SettingsApiRepository, type SettingsChange } from './settings_api_repository'
import { SettingsPreferenceRepository } from './settings_preference_repository'

/** Fetches and changes the sell settings. What fails reaches the caller. */
export class SettingsPresenter {
  readonly #repository = new SettingsApiRepository()
  readonly #basicProgressDialog = new BasicProgressDialog()

  /** Ends when the counter's copy is written, so that the next sale already counts by these settings. */
  async getPosSettings(): Promise<Settings | undefined> {
    const settings = await this.#repository.getPosSettings()
    await new SettingsPreferenceRepository().setPosSetting(settings)
    return settings
  }

  postPosSettings(change: SettingsChange): Promise<void> {
    return this.#showingProgress(this.#repository.postPosSettings(change))
  }

  postVatRegNumber(number: string, isShown: boolean): Promise<void> {
    return this.#showingProgress(this.#repository.postVatRegNumber(number, isShown))
  }

  navigateToPrinterSettings() {
    openScreen('PrinterSettingsView')
  }

  async #showingProgress(request: Promise<void>): Promise<void> {
    this.#basicProgressDialog.onStartShowing()
    try {
      await request
    } finally {
      this.#basicProgressDialog.onStopLoading()
    }
  }
}
