import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { mayHaveSucceeded } from '../../../common/api/api_failure'
import { OneChange } from '../../../common/ui/one_change'
import { showFailure, toasts } from '../../../common/ui/toasts/toasts'
import { bluetoothPrinter } from '../../../platform/printer'
import { connectPrinter } from './connect_printer'
import { loadPrinterSettings } from './load_printer_settings'
import type { PrinterSettings } from './printer_settings'
import { PrinterSettingsRepository } from './printer_settings_repository'
import { getSampleTicket } from './sample_ticket'
import { isUsable, type SavedPrinter } from './usable_printer'

export class PrinterSettingsState {
  readonly isLoading = signal(true)
  readonly printer = signal<SavedPrinter | undefined>(undefined)
  readonly isAutomatic = signal(false)
  readonly #saving = new OneChange({ hidesProgress: true })
  readonly #connecting = new OneChange({ hidesProgress: true })

  constructor(private readonly page: Handle) {}

  load = async () => {
    this.isLoading.value = true
    const settings = await loadPrinterSettings()
    if (settings) await this.show(settings)
    else this.isLoading.value = false
  }

  /**
   * Shows the settings. If no printer is saved, opens the page that leads to the search instead, and closes
   * this page when the owner goes back from there. `isLoading` stays true then: this page is visible until
   * the next one is rendered, and would show an error.
   */
  async show(settings: PrinterSettings) {
    if (isUsable(settings)) {
      this.printer.value = settings
      this.isAutomatic.value = settings.auto_printing === 1
      this.isLoading.value = false
    } else if (this.page.isOpen) {
      if (await openScreen('PrinterConnectView', { printerData: settings }).result) await this.load()
      else this.page.close()
    }
  }

  changePrinter = async () => {
    await openScreen('PrinterSearchView').result
    await this.load()
  }

  /** Switches automatic printing. The switch moves at once, and moves back if the change can't be saved. */
  toggleSwitch = async () => {
    const { printer_name, printer_model } = this.printer.value ?? {}
    if (!printer_name || !printer_model) return
    const wanted = !this.isAutomatic.value
    const save = () => {
      this.isAutomatic.value = wanted
      return new PrinterSettingsRepository().savePrinterSettings(
        printer_name,
        printer_model,
        wanted ? '1' : '0',
      )
    }
    await this.#saving.run(save, error => {
      this.isAutomatic.value = !wanted
      showFailure(error)
      // The change may be saved, and only the reply lost.
      if (mayHaveSucceeded(error)) void this.load()
    })
  }

  testPrinter = async () => {
    const printer = this.printer.value
    const link = printer && (await this.#connecting.run(() => connectPrinter(printer.printer_model)))
    if (!link || link === 'no bluetooth') return
    if (link === 'connected') toasts.showSuccess('Connected')
    if (link === 'unreachable' || !(await bluetoothPrinter.write(getSampleTicket()))) {
      toasts.showError('Disconnected')
    }
  }
}
