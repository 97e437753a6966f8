/*
 * Holds the signals of the printer settings page and carries out what its presenter reports.
 * Loading leads to onSetPrinterSettings, which either shows a usable printer or opens the connect
 * page and loads again after a choice. Testing goes from setConnect to printerConnected and on to
 * a test print.
 */
import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { failureText } from '../../../../common/api/api_failure'
import type { PrinterData } from '../../../../common/receipts/printer_data'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { type PrinterSettingsInterface, PrinterSettingsPresenter } from './printer_settings_presenter'
import { isUsable, type UsablePrinter } from './usable_printer'

export class PrinterSettingsState implements PrinterSettingsInterface {
  readonly isLoading = signal(true)
  readonly printer = signal<UsablePrinter | undefined>(undefined)
  readonly isAutomatic = signal(false)
  readonly presenter = new PrinterSettingsPresenter(this)
  #isSaving = false

  constructor(private readonly page: Handle) {}

  /** The first loading, once the page has been drawn. */
  start() {
    this.presenter.getPrinterSettings()
  }

  onStartLoading() {
    this.isLoading.value = true
  }

  onStopLoading() {
    this.isLoading.value = false
  }

  reloadPrinterSettings() {
    this.presenter.getPrinterSettings()
  }

  /** Without a printer there is nothing to set: the page leads on to the search, and ends when the user turns back. */
  async onSetPrinterSettings(settings: PrinterData) {
    if (isUsable(settings)) {
      this.printer.value = settings
      // Read back as the number 1, although it is saved as the text '1'.
      this.isAutomatic.value = settings.auto_printing === 1
    } else if (this.page.isOpen) {
      // Opened only while this page is still open, since the user may have left during loading. A
      // choice starts the loading over, so settings that are still unusable lead here again.
      if (await this.presenter.navigateToPrinterConnect(settings)) this.reloadPrinterSettings()
      else this.page.close()
    }
  }

  printerConnected() {
    ToastUtils.instance.showSuccess('Connected')
    // The connection is proved by printing, so 'Connected' can be followed by 'Disconnected' when
    // the write fails.
    this.presenter.printTest()
  }

  printerDisconnected() {
    ToastUtils.instance.showError('Disconnected')
  }

  /** Shown at once, and taken back when it can't be saved. */
  toggleSwitch = async () => {
    const printer = this.printer.value
    // One save at a time: otherwise an older failure could undo a newer choice.
    if (!printer || this.#isSaving) return
    const wanted = !this.isAutomatic.value
    this.isAutomatic.value = wanted
    this.#isSaving = true
    try {
      await this.presenter.savePrinter(printer.printer_name, printer.printer_model, wanted ? '1' : '0')
    } catch (error) {
      // If switching from on to off fails, wanted is false and the switch returns to true.
      this.isAutomatic.value = !wanted
      ToastUtils.instance.showError(failureText(error))
    }
    this.#isSaving = false
  }

  testPrinter = () => {
    // The printer_model holds the address to connect to.
    if (this.printer.value) this.presenter.setConnect(this.printer.value.printer_model)
  }
}
