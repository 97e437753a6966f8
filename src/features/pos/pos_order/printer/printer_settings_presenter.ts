/*
 * Loads and saves the printer settings, connects the printer and opens the pages where one is
 * chosen. Results go to the view through its interface. After a connection the view asks for a
 * test print, whose failure comes back as printerDisconnected.
 */
import { openScreen } from '../../../../app/open_screen'
import type { PrinterData } from '../../../../common/receipts/printer_data'
import { PrinterSettingsRepository } from '../../../../common/receipts/printer_settings_repository'
import { bluetoothPrinter } from '../../../../platform/printer'
import { connectPrinter } from './connect_printer'
import { loadPrinterSettings } from './load_printer_settings'
import { getSampleTicket } from './sample_ticket'

export interface PrinterSettingsInterface {
  onStartLoading(): void
  onStopLoading(): void
  onSetPrinterSettings(settings: PrinterData): void
  reloadPrinterSettings(): void
  printerConnected(): void
  printerDisconnected(): void
}

export class PrinterSettingsPresenter {
  readonly #repository = new PrinterSettingsRepository()
  #isConnecting = false

  constructor(private readonly view: PrinterSettingsInterface) {}

  async getPrinterSettings(): Promise<void> {
    this.view.onStartLoading()
    const settings = await loadPrinterSettings()
    this.view.onStopLoading()
    // Without settings the view is told only that loading has ended, and keeps what it showed
    // before.
    if (settings) this.view.onSetPrinterSettings(settings)
  }

  /**
   * Here the model is the Bluetooth address, as the search page stores it.
   */
  savePrinter(name: string, model: string, autoPrinting: '0' | '1'): Promise<void> {
    return this.#repository.savePrinterSettings(name, model, autoPrinting)
  }

  async setConnect(address: string): Promise<void> {
    // Taps are ignored until the running attempt has ended, so two connections never overlap from
    // here.
    if (this.#isConnecting) return
    this.#isConnecting = true
    const link = await connectPrinter(address)
    this.#isConnecting = false
    // 'no bluetooth' matches neither case, as connectPrinter has already shown that error.
    if (link === 'connected') this.view.printerConnected()
    if (link === 'unreachable') this.view.printerDisconnected()
  }

  async printTest(): Promise<void> {
    if (!(await bluetoothPrinter.write(getSampleTicket()))) this.view.printerDisconnected()
  }

  async navigateToPrinterSearch(): Promise<void> {
    await openScreen('PrinterSearchView').result
    // Reloads whatever the search returned, so the view follows the stored settings even if the
    // user turned back.
    this.view.reloadPrinterSettings()
  }

  /** True when the user has chosen a printer there. */
  async navigateToPrinterConnect(printerData: PrinterData): Promise<boolean> {
    // A page closed without a result counts as no printer chosen.
    return (await openScreen('PrinterConnectView', { printerData }).result) ?? false
  }
}
