import { terminalPrinter } from '../../platform/printer'
import type { Receipt } from './receipt'
import { receiptContent } from './receipt_content'
import { tellNoPrinter } from './tell_no_printer'
import { terminalReceipt } from './terminal_receipt'

let isBound = false

/** Prints a receipt on the built-in printer of a Sunmi terminal. */
export async function printOnTerminal(receipt: Receipt): Promise<void> {
  try {
    isBound ||= await terminalPrinter.bind()
    if (!isBound) throw new Error('the printing service refused')
    await terminalPrinter.print(terminalReceipt(receiptContent(receipt)))
  } catch (error) {
    console.error(error)
    tellNoPrinter()
  }
}
