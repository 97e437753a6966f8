import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import type { PrinterData } from '../../../common/receipts/printer_data'
import { PrinterSettingsRepository } from '../../../common/receipts/printer_settings_repository'
import { ToastUtils, tellFailure } from '../../../common/ui/toasts/toast_utils'
import { bluetoothPrinter } from '../../../platform/printer'
import { connectPrinter } from './connect_printer'
import { loadPrinterSettings } from './load_printer_settings'
import { getSampleTicket } from './sample_ticket'
import { isUsable, type UsablePrinter } from './usable_printer'

export class PrinterSettingsState {
  readonly isLoading = signal(true)
  readonly printer = signal<UsablePrinter | undefined>(undefined)
  readonly isAutomatic = signal(false)
  #isSaving = false
  #isConnecting = false

  constructor(private readonly page: Handle) {}

  load = async () => {
    this.isLoading.value = true
    const settings = await loadPrinterSettings()
    this.isLoading.value = false
    if (settings) await this.show(settings)
  }

  /** Without a printer there is nothing to set: the page leads on to the search, and ends when the user turns back. */
  async show(settings: PrinterData) {
    if (isUsable(settings)) {
      this.printer.value = settings
      this.isAutomatic.value = settings.auto_printing === 1
    } else if (this.page.isOpen) {
      if (await openScreen('PrinterConnectView', { printerData: settings }).result) await this.load()
      else this.page.close()
    }
  }

  changePrinter = async () => {
    await openScreen('PrinterSearchView').result
    await this.load()
  }

  /** Shown at once, and taken back when it can't be saved. */
  toggleSwitch = async () => {
    const printer = this.printer.value
    if (!printer || this.#isSaving) return
    const wanted = !this.isAutomatic.value
    this.isAutomatic.value = wanted
    this.#isSaving = true
    try {
      const { printer_name, printer_model } = printer
      await new PrinterSettingsRepository().savePrinterSettings(
        printer_name,
        printer_model,
        wanted ? '1' : '0',
      )
    } catch (error) {
      this.isAutomatic.value = !wanted
      tellFailure(error)
    }
    this.#isSaving = false
  }

  testPrinter = async () => {
    if (!this.printer.value || this.#isConnecting) return
    this.#isConnecting = true
    const link = await connectPrinter(this.printer.value.printer_model)
    this.#isConnecting = false
    if (link === 'no bluetooth') return
    if (link === 'connected') ToastUtils.instance.showSuccess('Connected')
    if (link === 'unreachable' || !(await bluetoothPrinter.write(getSampleTicket()))) {
      ToastUtils.instance.showError('Disconnected')
    }
  }
}
