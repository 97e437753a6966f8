import QRCode from 'qrcode'
import { upcABars } from './upc_a'

/** One item on the printed paper. Positions and sizes are in dots, from the upper left corner. */
type PrintedPart = { left: number; top: number } & (
  | { kind: 'dots'; width: number; height: number; isBlack: (x: number, y: number) => boolean }
  | { kind: 'text'; text: string }
  | { kind: 'cut' }
)

export interface Printout {
  parts: PrintedPart[]
  height: number
  /** The error that stopped the printer. Undefined if the whole ticket was printed. */
  problem?: string
}

const characterWidth = 12
const characterHeight = 24
const usualLineSpacing = 30

/**
 * Reads a ticket as the printer does: everything between two line feeds is printed side by side on one line.
 * An unknown command ends the reading, where a real printer would print garbage.
 */
export function readTicket(bytes: Uint8Array, paperWidth: number): Printout {
  return new Printer(bytes, paperWidth).print()
}

class Printer {
  readonly #parts: PrintedPart[] = []
  #at = 0
  #top = 0
  #line: PrintedPart[] = []
  #lineWidth = 0
  #lineHeight = 0
  #lineSpacing = usualLineSpacing
  #alignment = 0
  #qrModuleSize = 3
  #qrText = ''
  #hasDigitsBelow = false

  constructor(
    readonly bytes: Uint8Array,
    readonly paperWidth: number,
  ) {}

  print(): Printout {
    let problem: string | undefined
    try {
      while (this.#at < this.bytes.length) this.#command()
    } catch (error) {
      problem = String(error)
    }
    return { parts: this.#parts, height: this.#top, problem }
  }

  #command() {
    const start = this.#at
    const first = this.#next()
    if (first >= 0x20 && first < 0x7f) return this.#character(first)
    if (first === 0x0a) return this.#feed()
    const name = (first << 8) | this.#next()
    switch (name) {
      case 0x1b61:
        this.#alignment = this.#digit(2)
        return
      case 0x1b33:
        this.#lineSpacing = this.#next()
        return
      case 0x1b32:
        this.#lineSpacing = usualLineSpacing
        return
      case 0x1b2a:
        return this.#bitImage()
      case 0x1c2e:
        return
      case 0x1d48:
        this.#hasDigitsBelow = this.#digit(3) >= 2
        return
      case 0x1d6b:
        return this.#barcode()
      case 0x1d28:
        return this.#symbol()
      case 0x1d56:
        this.#digit(1)
        this.#parts.push({ kind: 'cut', left: 0, top: this.#top })
        return
      default:
        throw new Error(`The printer knows no command ${name.toString(16)} (byte ${start})`)
    }
  }

  #character(code: number) {
    if (this.#lineWidth + characterWidth > this.paperWidth) this.#feed()
    const last = this.#line.at(-1)
    if (last?.kind === 'text') last.text += String.fromCharCode(code)
    else this.#line.push({ kind: 'text', text: String.fromCharCode(code), left: this.#lineWidth, top: 0 })
    this.#lineWidth += characterWidth
    this.#lineHeight = Math.max(this.#lineHeight, characterHeight)
  }

  /** Reads an image in mode 33: columns of 24 dots, in three bytes each, with the highest bit on top. */
  #bitImage() {
    const mode = this.#next()
    if (mode !== 33) throw new Error(`The printer knows no image mode ${mode}`)
    const width = this.#next() + this.#next() * 256
    const columns = this.#take(width * 3)
    this.#place(width, 24, (x, y) => ((columns[x * 3 + Math.floor(y / 8)] ?? 0) & (0x80 >> (y % 8))) !== 0)
  }

  #barcode() {
    const system = this.#next()
    if (system !== 0) throw new Error(`The printer knows no barcode ${system}`)
    let digits = ''
    for (let code = this.#next(); code !== 0; code = this.#next()) digits += String.fromCharCode(code)
    const bars = upcABars(digits)
    const moduleWidth = 3
    this.#place(
      bars.pattern.length * moduleWidth,
      162,
      x => bars.pattern[Math.floor(x / moduleWidth)] === '1',
    )
    this.#feed()
    if (!this.#hasDigitsBelow) return
    for (const digit of bars.digits) this.#character(digit.charCodeAt(0))
    this.#feed()
  }

  /** Handles the commands for QR codes: set the size or the error correction, store the text, print. */
  #symbol() {
    if (this.#next() !== 0x6b) throw new Error('The printer knows no such function')
    const [kind, name, ...data] = this.#take(this.#next() + this.#next() * 256)
    if (kind !== 0x31) throw new Error(`The printer knows no symbol ${kind}`)
    if (name === 0x43) this.#qrModuleSize = data[0] ?? 3
    if (name === 0x50) this.#qrText = String.fromCharCode(...data.slice(1))
    if (name === 0x51) {
      const { modules } = QRCode.create(this.#qrText, { errorCorrectionLevel: 'L' })
      const moduleSize = this.#qrModuleSize
      const side = modules.size * moduleSize
      this.#place(
        side,
        side,
        (x, y) => modules.get(Math.floor(y / moduleSize), Math.floor(x / moduleSize)) !== 0,
      )
      this.#feed()
    }
  }

  #place(width: number, height: number, isBlack: (x: number, y: number) => boolean) {
    this.#line.push({ kind: 'dots', width, height, isBlack, left: this.#lineWidth, top: 0 })
    this.#lineWidth += width
    this.#lineHeight = Math.max(this.#lineHeight, height)
  }

  /** Prints the current line, then feeds the paper by at least the line's height. */
  #feed() {
    const free = Math.max(this.paperWidth - this.#lineWidth, 0)
    const indent = Math.floor((free * this.#alignment) / 2)
    for (const part of this.#line) this.#parts.push({ ...part, left: part.left + indent, top: this.#top })
    this.#top += Math.max(this.#lineSpacing, this.#lineHeight)
    this.#line = []
    this.#lineWidth = 0
    this.#lineHeight = 0
  }

  /** Reads a number up to `highest`, sent as a byte or as an ASCII digit. */
  #digit(highest: number) {
    const value = this.#next()
    const digit = value >= 0x30 ? value - 0x30 : value
    if (digit > highest) throw new Error(`${value} is out of range (byte ${this.#at - 1})`)
    return digit
  }

  #take(count: number) {
    const taken = this.bytes.subarray(this.#at, this.#at + count)
    if (taken.length < count) throw new Error('The ticket ends in the middle of a command')
    this.#at += count
    return taken
  }

  #next() {
    return this.#take(1)[0]!
  }
}
