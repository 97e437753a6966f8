import { withTimeLimit } from '../../../common/host/time_limit'
import { showProgressDuring } from '../../../common/ui/dialogs/progress_dialog'
import { toasts } from '../../../common/ui/toasts/toasts'
import { bluetoothPrinter } from '../../../platform/printer'

type PrinterLink = 'connected' | 'unreachable' | 'no bluetooth'

/**
 * Milliseconds, enough for the owner to decide and for a printer to connect. No answer within this time
 * counts as a refusal.
 */
const answerTimeout = 30_000

/** Switches Bluetooth on, unless the owner refuses, and connects the printer. */
export async function connectPrinter(address: string, showsProgress = true): Promise<PrinterLink> {
  if (!(await switchBluetoothOn())) return 'no bluetooth'
  const connection = answerOf(bluetoothPrinter.connect(address))
  const isConnected = await (showsProgress ? showProgressDuring(connection) : connection)
  return isConnected ? 'connected' : 'unreachable'
}

/** Switches Bluetooth on. If the owner refuses, shows an error and returns false. */
export async function switchBluetoothOn(): Promise<boolean> {
  const isOn = Boolean(await answerOf(bluetoothPrinter.switchOn()))
  if (!isOn) toasts.showError('Bluetooth no enabled!')
  return isOn
}

function answerOf(answer: Promise<boolean>) {
  return withTimeLimit(answerTimeout, limit => limit.wait(answer))
}
