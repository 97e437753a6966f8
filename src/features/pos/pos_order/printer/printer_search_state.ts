/*
 * Runs the printer search page: a timer started at construction asks the presenter for the paired
 * devices, the user selects one, and save stores it. Success closes the page with true, which
 * tells the opener that a printer was chosen; a failure leaves it open for another try.
 */
import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { failureText } from '../../../../common/api/api_failure'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { type BluetoothDevice, readBluetoothDevice } from './bluetooth_device'
import { type PrinterSearchInterface, PrinterSearchPresenter } from './printer_search_presenter'

/** The list never comes earlier, so that the search is seen. */
const searchTime = 3000

export class PrinterSearchState implements PrinterSearchInterface {
  /** Nothing while the search runs. */
  readonly devices = signal<BluetoothDevice[] | undefined>(undefined)
  readonly selected = signal<BluetoothDevice | undefined>(undefined)
  readonly #presenter = new PrinterSearchPresenter(this)
  readonly #search = setTimeout(() => this.#presenter.getBluetooth(), searchTime)
  #isSaving = false

  constructor(private readonly page: Handle<boolean>) {}

  dispose() {
    // Leaving within the three seconds cancels the request for devices; once the timer has fired,
    // this does nothing.
    clearTimeout(this.#search)
  }

  onSetPrinterList(list: string[]) {
    // "POS#2#AA:BB" becomes the name "POS#2" and the address "AA:BB".
    this.devices.value = list.map(readBluetoothDevice)
  }

  onSavePrinterData() {
    this.page.close(true)
  }

  onFailure(error: unknown) {
    ToastUtils.instance.showError(failureText(error))
  }

  select = (device: BluetoothDevice) => {
    this.selected.value = device
  }

  save = async () => {
    const device = this.selected.value
    // A second tap during a save is dropped, so the printer isn't stored twice and the page isn't
    // closed twice.
    if (!device || this.#isSaving) return
    this.#isSaving = true
    await this.#presenter.savePrinter(device)
    this.#isSaving = false
  }
}
