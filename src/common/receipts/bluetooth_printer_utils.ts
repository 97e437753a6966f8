import { DeviceUtils } from '../../platform/device_utils'
import { bluetoothPrinter } from '../../platform/printer'
import { Constants } from '../formats/constants'
import { ToastUtils } from '../ui/toasts/toast_utils'
import type { PrinterDataModel } from './printer_data_model'
import { receiptContent } from './receipt_content'
import { loadReceiptFonts, receiptDrawing } from './receipt_drawing'
import { receiptTicket } from './receipt_ticket'
import { SunmiPrinterUtils } from './sunmi_printer_utils'

/** The one way to print a receipt. Whoever calls it has connected the printer before. */
export class BluetoothPrinterUtils {
  /** Never fails: what goes wrong is shown, and the user prints again. */
  static async printTicket(data: PrinterDataModel): Promise<void> {
    try {
      if ((await DeviceUtils.getDeviceBrand()) === 'SUNMI') return await SunmiPrinterUtils.printTicket(data)
      const isPrinted =
        (await bluetoothPrinter.isConnected()) &&
        (await bluetoothPrinter.write(await BluetoothPrinterUtils.getImageTicket(data)))
      if (!isPrinted) ToastUtils.instance.showError(Constants.printerDisconnected)
    } catch (error) {
      console.error(error)
      ToastUtils.instance.showError(Constants.genericError)
    }
  }

  static async getImageTicket(data: PrinterDataModel): Promise<Uint8Array> {
    const content = receiptContent(data)
    await loadReceiptFonts(JSON.stringify(content))
    return receiptTicket(content, receiptDrawing)
  }
}
