import { registerPlugin } from '@capacitor/core'

export type Alignment = 'left' | 'center' | 'right'

/** One command for a terminal's built-in printer. Without a style it prints in the printer's own. */
export type TerminalCommand =
  | { kind: 'text'; text: string; style?: TerminalStyle }
  | { kind: 'row'; columns: TerminalColumn[] }
  | { kind: 'feed'; lines: number }

interface TerminalStyle {
  size: number
  alignment: Alignment
  isBold: boolean
}

export interface TerminalColumn {
  text: string
  /** In characters. */
  width: number
  alignment: Alignment
}

/**
 * The host's plugin for both kinds of receipt printer. Its methods answer from a thread of their own: a phone calls those of
 * all plugins on one, and a `connect` that blocks it holds up the next sale.
 */
interface PrinterPlugin {
  /** May ask the user first. */
  switchBluetoothOn(): Promise<Answer>
  /** The devices that the phone is paired with, each as its name, "#" and its address. */
  pairedDevices(): Promise<{ value: string[] }>
  isConnected(): Promise<Answer>
  /**
   * Opens a connection to the printer's serial port (SPP); true when it is open. Many printers accept only one
   * connection: an open one to this address is kept. An open one to another printer is closed first.
   */
  connect(options: { address: string }): Promise<Answer>
  /**
   * Sends all bytes at once; true only when all of them went out. Otherwise the connection is closed: Android still calls
   * it open after the printer was switched off, and the next `connect` would keep it.
   */
  write(options: { base64: string }): Promise<Answer>

  /** Binds the terminal's printing service. */
  bindTerminal(): Promise<Answer>
  /**
   * Prints all commands in one transaction, or nothing: initialise the printer, enter its buffer and clear it,
   * carry out the commands in order, leave the buffer. A text's style holds for that text alone.
   */
  printOnTerminal(options: { commands: TerminalCommand[] }): Promise<void>
}

interface Answer {
  value: boolean
}

const plugin = registerPlugin<PrinterPlugin>('Printer')

/** The link to a thermal printer. A host that fails to answer counts as a no. */
export const bluetoothPrinter = {
  switchOn: () => isYes(plugin.switchBluetoothOn()),
  isConnected: () => isYes(plugin.isConnected()),
  connect: (address: string) => isYes(plugin.connect({ address })),
  write: (bytes: Uint8Array) => isYes(plugin.write({ base64: base64Of(bytes) })),

  async pairedDevices(): Promise<string[]> {
    try {
      return (await plugin.pairedDevices()).value
    } catch (error) {
      console.error(error)
      return []
    }
  },
}

/** The printer that is built into a sales terminal. */
export const terminalPrinter = {
  bind: async () => (await plugin.bindTerminal()).value,
  print: (commands: TerminalCommand[]) => plugin.printOnTerminal({ commands }),
}

async function isYes(answer: Promise<Answer>) {
  try {
    return (await answer).value
  } catch (error) {
    console.error(error)
    return false
  }
}

function base64Of(bytes: Uint8Array) {
  let text = ''
  for (const byte of bytes) text += String.fromCharCode(byte)
  return btoa(text)
}
