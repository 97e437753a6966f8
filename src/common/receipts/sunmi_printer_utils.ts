import { terminalPrinter } from '../../platform/printer'
import { Constants } from '../formats/constants'
import { ToastUtils } from '../ui/toasts/toast_utils'
import type { PrinterDataModel } from './printer_data_model'
import { receiptContent } from './receipt_content'
import { terminalReceipt } from './terminal_receipt'

/** Receipts on the printer that is built into a Sunmi terminal. */
export class SunmiPrinterUtils {
  static #isBound = false

  static async printTicket(data: PrinterDataModel): Promise<void> {
    try {
      SunmiPrinterUtils.#isBound ||= await terminalPrinter.bind()
      if (!SunmiPrinterUtils.#isBound) throw new Error('the printing service refused')
      await terminalPrinter.print(terminalReceipt(receiptContent(data)))
    } catch (error) {
      console.error(error)
      ToastUtils.instance.showError(Constants.printerDisconnected)
    }
  }
}
