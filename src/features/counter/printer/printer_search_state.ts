import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { OneChange } from '../../../common/ui/one_change'
import { bluetoothPrinter } from '../../../platform/printer'
import { type BluetoothDevice, readBluetoothDevice } from './bluetooth_device'
import { switchBluetoothOn } from './connect_printer'
import { PrinterSettingsRepository } from './printer_settings_repository'

/** Milliseconds before the list is shown, so that the owner sees the search. */
const searchTime = 3000

export class PrinterSearchState {
  /** Undefined while the search runs. */
  readonly devices = signal<BluetoothDevice[] | undefined>(undefined)
  readonly selected = signal<BluetoothDevice | undefined>(undefined)
  readonly #change = new OneChange()

  constructor(private readonly page: Handle<boolean>) {
    void this.#search()
  }

  /**
   * Lists the paired devices. Switches Bluetooth on first: the phone lists none until the owner has allowed
   * the app to use Bluetooth.
   */
  async #search() {
    const isOn = await switchBluetoothOn()
    if (isOn) await new Promise(resolve => setTimeout(resolve, searchTime))
    this.devices.value = isOn ? (await bluetoothPrinter.pairedDevices()).map(readBluetoothDevice) : []
  }

  select = (device: BluetoothDevice) => {
    this.selected.value = device
  }

  /** Saves the selected printer, with automatic printing switched off. */
  save = async () => {
    const device = this.selected.value
    if (!device) return
    const save = () => new PrinterSettingsRepository().savePrinterSettings(device.name, device.address, '0')
    if (await this.#change.run(save)) this.page.close(true)
  }
}
