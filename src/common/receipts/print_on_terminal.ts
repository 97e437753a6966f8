import { terminalPrinter } from '../../platform/printer'
import { Constants } from '../formats/constants'
import { ToastUtils } from '../ui/toasts/toast_utils'
import type { Receipt } from './receipt'
import { receiptContent } from './receipt_content'
import { terminalReceipt } from './terminal_receipt'

let isBound = false

/** On the printer that is built into a Sunmi terminal. */
export async function printOnTerminal(receipt: Receipt): Promise<void> {
  try {
    isBound ||= await terminalPrinter.bind()
    if (!isBound) throw new Error('the printing service refused')
    await terminalPrinter.print(terminalReceipt(receiptContent(receipt)))
  } catch (error) {
    console.error(error)
    ToastUtils.instance.showError(Constants.printerDisconnected)
  }
}
