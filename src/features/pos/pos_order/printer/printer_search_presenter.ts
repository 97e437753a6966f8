/*
 * Fetches the paired devices and stores the chosen printer, reporting each outcome to the view.
 * Pairing itself is not done here, so a device has to be paired already to be listed.
 */
import { PrinterSettingsRepository } from '../../../../common/receipts/printer_settings_repository'
import { BasicProgressDialog } from '../../../../common/ui/dialogs/basic_progress_dialog'
import { bluetoothPrinter } from '../../../../platform/printer'
import type { BluetoothDevice } from './bluetooth_device'

export interface PrinterSearchInterface {
  onSetPrinterList(list: string[]): void
  onSavePrinterData(): void
  onFailure(error: unknown): void
}

export class PrinterSearchPresenter {
  readonly #repository = new PrinterSettingsRepository()

  constructor(private readonly view: PrinterSearchInterface) {}

  async getBluetooth(): Promise<void> {
    this.view.onSetPrinterList(await bluetoothPrinter.pairedDevices())
  }

  /** A newly chosen printer never prints by itself. */
  async savePrinter({ name, address }: BluetoothDevice): Promise<void> {
    const progress = new BasicProgressDialog()
    await progress.onStartShowing()
    try {
      // The address is stored in the place of the model; the settings page later connects with
      // that printer_model.
      await this.#repository.savePrinterSettings(name, address, '0')
      // Ends the dialog before the view is told, because the view then closes its page.
      await progress.onStopLoading()
      this.view.onSavePrinterData()
    } catch (error) {
      await progress.onStopLoading()
      this.view.onFailure(error)
    }
  }
}
