/*
 * Makes the connection and shows its progress; the result tells the caller what is left to report,
 * since 'no bluetooth' has already shown its error and 'unreachable' has not.
 */
import { BasicProgressDialog } from '../../../../common/utils/basic_progress_dialog'
import { ToastUtils } from '../../../../common/utils/toast_utils'
import { bluetoothPrinter } from '../../../../platform/printer'

export type PrinterLink = 'connected' | 'unreachable' | 'no bluetooth'

/** Switches Bluetooth on, which the user may refuse, and connects the printer. */
export async function connectPrinter(address: string): Promise<PrinterLink> {
  if (!(await bluetoothPrinter.switchOn())) {
    ToastUtils.instance.showError('Bluetooth no enabled!')
    return 'no bluetooth'
  }
  const progress = new BasicProgressDialog()
  await progress.onStartShowing()
  const isConnected = await bluetoothPrinter.connect(address)
  // The dialog is ended before the caller learns the result and puts up its own message.
  await progress.onStopLoading()
  return isConnected ? 'connected' : 'unreachable'
}
