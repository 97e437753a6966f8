import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { OneChange } from '../../../common/ui/one_change'
import { bluetoothPrinter } from '../../../platform/printer'
import { type BluetoothDevice, readBluetoothDevice } from './bluetooth_device'
import { PrinterSettingsRepository } from './printer_settings_repository'

/** The list never comes earlier, so that the search is seen. */
const searchTime = 3000

export class PrinterSearchState {
  /** Nothing while the search runs. */
  readonly devices = signal<BluetoothDevice[] | undefined>(undefined)
  readonly selected = signal<BluetoothDevice | undefined>(undefined)
  readonly #change = new OneChange()
  readonly #search = setTimeout(async () => {
    this.devices.value = (await bluetoothPrinter.pairedDevices()).map(readBluetoothDevice)
  }, searchTime)

  constructor(private readonly page: Handle<boolean>) {}

  dispose() {
    clearTimeout(this.#search)
  }

  select = (device: BluetoothDevice) => {
    this.selected.value = device
  }

  /** A newly chosen printer never prints by itself. */
  save = async () => {
    const device = this.selected.value
    if (!device) return
    const save = () => new PrinterSettingsRepository().savePrinterSettings(device.name, device.address, '0')
    if (await this.#change.make(save)) this.page.close(true)
  }
}
