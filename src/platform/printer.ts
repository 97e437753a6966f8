import { registerPlugin } from '@capacitor/core'

export type Alignment = 'left' | 'center' | 'right'

/** A command for a terminal's built-in printer. Text without a style has the printer's default style. */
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
 * The host's plugin for both kinds of receipt printer. It has to run its methods on a thread of its own:
 * all plugins share one thread by default, and a slow `connect` would delay the next sale.
 */
interface PrinterPlugin {
  /** May ask the owner first. */
  switchBluetoothOn(): Promise<Answer>
  /** Returns the paired devices, each as its name, "#" and its address. */
  pairedDevices(): Promise<{ value: string[] }>
  isConnected(): Promise<Answer>
  /**
   * Opens a connection to the printer's serial port (SPP), and returns true when it is open. Keeps an open
   * connection to this address, since many printers accept only one. Closes one to another printer first.
   */
  connect(options: { address: string }): Promise<Answer>
  /**
   * Sends all bytes at once. Returns true if all were sent, and otherwise closes the connection: Android
   * reports it as open even after the printer was switched off, and the next `connect` would keep it.
   */
  write(options: { base64: string }): Promise<Answer>

  /** Connects to the terminal's printing service. */
  bindTerminal(): Promise<Answer>
  /**
   * Prints all commands in one transaction, or nothing: initialises the printer, enters and clears its
   * buffer, runs the commands in order, leaves the buffer. A text's style applies only to that text.
   */
  printOnTerminal(options: { commands: TerminalCommand[] }): Promise<void>
}

interface Answer {
  value: boolean
}

const plugin = registerPlugin<PrinterPlugin>('Printer')

/** A thermal printer. If the host reports an error, the methods return false or an empty list. */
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
