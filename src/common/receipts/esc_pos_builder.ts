import type { Alignment } from '../../platform/printer'
import type { Bitmap } from './bitmap'

const esc = 0x1b
const gs = 0x1d
const lineFeed = 0x0a
const bandHeight = 24

/** The digits 0, 1 and 2 as ASCII characters, as the alignment command expects them. */
const alignmentDigits: Record<Alignment, number> = { left: 0x30, center: 0x31, right: 0x32 }

/** Builds a ticket in ESC/POS, the command language of thermal printers. */
export class EscPosBuilder {
  readonly #bytes: number[] = []
  #alignment: Alignment = 'left'

  get bytes() {
    return Uint8Array.from(this.#bytes)
  }

  /** Adds a line of ASCII text in the printer's own font. */
  text(text: string) {
    this.#align('left')
    this.#add(...asciiOf(text), lineFeed)
  }

  feed(lines: number) {
    for (let line = 0; line < lines; line += 1) this.#add(lineFeed)
  }

  /** Adds a picture in bands of 24 rows. The last band is filled up with white rows. */
  image(bitmap: Bitmap, alignment: Alignment) {
    this.#align(alignment)
    this.#add(0x1c, 0x2e)
    this.#add(esc, 0x33, 16)
    for (let top = 0; top < bitmap.height; top += bandHeight) {
      this.#add(esc, 0x2a, 33, bitmap.width & 0xff, bitmap.width >> 8)
      for (let x = 0; x < bitmap.width; x += 1) this.#column(bitmap, x, top)
      this.#add(lineFeed)
    }
    this.#add(esc, 0x32)
  }

  /** Adds a QR code with modules of 4 dots and the error correction level L. */
  qrCode(text: string) {
    this.#align('center')
    this.#symbol(0x43, 4)
    this.#symbol(0x45, 0x30)
    this.#symbol(0x50, 0x30, ...asciiOf(text))
    this.#symbol(0x51, 0x30)
  }

  /** Adds a UPC-A barcode with its digits below it. The printer adds the check digit. */
  barcode(digits: string) {
    this.#align('center')
    this.#add(gs, 0x48, 2)
    this.#add(gs, 0x6b, 0, ...asciiOf(digits), 0)
  }

  cut() {
    this.feed(5)
    this.#add(gs, 0x56, 0x30)
  }

  #align(alignment: Alignment) {
    if (alignment === this.#alignment) return
    this.#alignment = alignment
    this.#add(esc, 0x61, alignmentDigits[alignment])
  }

  /** Adds a column of a band. Each byte has eight dots, from top to bottom. */
  #column({ width, dots }: Bitmap, x: number, top: number) {
    for (let first = top; first < top + bandHeight; first += 8) {
      let byte = 0
      for (let y = first; y < first + 8; y += 1) {
        byte = (byte << 1) | (dots[y * width + x] ?? 0)
      }
      this.#bytes.push(byte)
    }
  }

  /** Adds a command for QR codes. It begins with the length of its parameters. */
  #symbol(...parameters: number[]) {
    const length = parameters.length + 1
    this.#add(gs, 0x28, 0x6b, length & 0xff, length >> 8, 0x31, ...parameters)
  }

  #add(...bytes: number[]) {
    this.#bytes.push(...bytes)
  }
}

function asciiOf(text: string) {
  return Array.from(text, character => character.charCodeAt(0))
}
