import { signal } from '@preact/signals'
import type { TerminalCommand } from '../../src/platform/printer'
import { type Printout, readTicket } from './esc_pos_reader'
import { bytesOf } from './files'

/** The fault that the printer simulates until another one is chosen. */
export type PrinterTrouble = 'none' | 'bluetooth refused' | 'out of reach' | 'lost halfway'

export const printerTroubles: PrinterTrouble[] = ['none', 'bluetooth refused', 'out of reach', 'lost halfway']

/** One printed receipt: the bytes sent to a Bluetooth printer, or the commands sent to a sales terminal. */
export type PrintedPaper = { bytes: Uint8Array; printout: Printout } | { commands: TerminalCommand[] }

/** Each device as its name, "#" and its Bluetooth address. */
const pairedDevices = [
  'Thermal Printer 58#66:22:B1:0C:4E:10',
  'Counter #2#66:22:B1:0C:4E:11',
  'Earphones#40:EF:4C:7A:00:2D',
]

/** The printable width of 58 mm paper, in dots. */
export const paperWidth = 384

/** Simulates a Bluetooth printer, and the built-in printer of a phone that is a sales terminal. */
export class Printer {
  readonly #printed = signal<readonly PrintedPaper[]>([])
  readonly #trouble = signal<PrinterTrouble>('none')
  readonly #isTerminal = signal(false)
  #connectedTo: string | undefined
  /** True if the owner has allowed Bluetooth, which apps need since Android 12. */
  #isAllowed = false

  /** The printed receipts, oldest first. */
  get printed() {
    return this.#printed.value
  }

  get trouble() {
    return this.#trouble.value
  }

  set trouble(trouble: PrinterTrouble) {
    this.#trouble.value = trouble
    if (trouble === 'out of reach' || trouble === 'bluetooth refused') this.#connectedTo = undefined
  }

  get isTerminal() {
    return this.#isTerminal.value
  }

  set isTerminal(isTerminal: boolean) {
    this.#isTerminal.value = isTerminal
  }

  readonly plugin = {
    switchBluetoothOn: () => {
      this.#isAllowed = this.trouble !== 'bluetooth refused'
      return { value: this.#isAllowed }
    },
    pairedDevices: () => {
      if (!this.#isAllowed) throw new Error('Need android.permission.BLUETOOTH_CONNECT')
      return { value: pairedDevices }
    },
    isConnected: () => ({ value: this.#connectedTo !== undefined }),

    connect: ({ address }: { address: string }) => {
      const isThere = pairedDevices.some(device => device.endsWith(`#${address}`))
      this.#connectedTo = isThere && this.trouble !== 'out of reach' ? address : undefined
      return { value: this.#connectedTo !== undefined }
    },

    write: ({ base64 }: { base64: string }) => {
      if (this.#connectedTo === undefined) return { value: false }
      const bytes = bytesOf(base64)
      const isLost = this.trouble === 'lost halfway'
      if (isLost) this.#connectedTo = undefined
      const arrived = isLost ? bytes.subarray(0, bytes.length / 2) : bytes
      this.#print({ bytes: arrived, printout: readTicket(arrived, paperWidth) })
      return { value: !isLost }
    },

    bindTerminal: () => ({ value: this.isTerminal }),
    printOnTerminal: ({ commands }: { commands: TerminalCommand[] }) => {
      if (this.trouble === 'lost halfway') throw new Error('Out of paper')
      this.#print({ commands })
    },
  }

  #print(paper: PrintedPaper) {
    this.#printed.value = [...this.printed, paper]
  }
}
