import { DeviceUtils } from '../../platform/device_utils'
import { bluetoothPrinter } from '../../platform/printer'
import { knownFailures } from '../api/known_failures'
import { toasts } from '../ui/toasts/toasts'
import { printOnTerminal } from './print_on_terminal'
import type { Receipt } from './receipt'
import { receiptContent } from './receipt_content'
import { loadReceiptFonts, receiptDrawing } from './receipt_drawing'
import { receiptTicket } from './receipt_ticket'
import { tellNoPrinter } from './tell_no_printer'

/** Prints a receipt on the connected printer. Never rejects: the owner sees a failure and can try again. */
export async function printReceipt(receipt: Receipt): Promise<void> {
  try {
    if ((await DeviceUtils.getDeviceBrand()) === 'SUNMI') return await printOnTerminal(receipt)
    const isPrinted =
      (await bluetoothPrinter.isConnected()) && (await bluetoothPrinter.write(await ticketOf(receipt)))
    if (!isPrinted) tellNoPrinter()
  } catch (error) {
    console.error(error)
    toasts.showError(knownFailures.generic)
  }
}

async function ticketOf(receipt: Receipt): Promise<Uint8Array> {
  const content = receiptContent(receipt)
  await loadReceiptFonts(JSON.stringify(content))
  return receiptTicket(content, receiptDrawing)
}
