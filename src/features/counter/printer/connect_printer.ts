import { withPatience } from '../../../common/host/patience'
import { showProgressDuring } from '../../../common/ui/dialogs/progress_dialog'
import { toasts } from '../../../common/ui/toasts/toasts'
import { bluetoothPrinter } from '../../../platform/printer'

type PrinterLink = 'connected' | 'unreachable' | 'no bluetooth'

/** Longer than the user thinks it over and a printer takes. Whoever is silent until then has said no. */
const silenceLimit = 30_000

/** Switches Bluetooth on, which the user may refuse, and connects the printer. */
export async function connectPrinter(address: string, showsProgress = true): Promise<PrinterLink> {
  if (!(await switchBluetoothOn())) return 'no bluetooth'
  const connection = answerOf(bluetoothPrinter.connect(address))
  const isConnected = await (showsProgress ? showProgressDuring(connection) : connection)
  return isConnected ? 'connected' : 'unreachable'
}

/** The user may refuse, and reads then what is missing. */
export async function switchBluetoothOn(): Promise<boolean> {
  const isOn = Boolean(await answerOf(bluetoothPrinter.switchOn()))
  if (!isOn) toasts.showError('Bluetooth no enabled!')
  return isOn
}

function answerOf(answer: Promise<boolean>) {
  return withPatience(silenceLimit, patience => patience.wait(answer))
}
