import type { Bitmap } from './bitmap'
import type { ReceiptDrawing } from './receipt_ticket'

const fullWidth = 380
const half = fullWidth / 2
const family = '"Noto Sans Variable", "Noto Sans Bengali Variable", sans-serif'
const rowFont = `20px ${family}`
const rowHeight = 24
const itemHeight = 50
/** The distance from the top of a row to the baseline of its text. */
const baseline = 19

/** The opacity, out of 255, from which a dot is black. At 128, thin Bengali letters would have gaps. */
const inkFrom = 85

const graphemes = new Intl.Segmenter()

/** Draws the lines of a receipt. The fonts must have been loaded by `loadReceiptFonts`. */
export const receiptDrawing: ReceiptDrawing = {
  textBlock(text, size, isBold) {
    const font = `${isBold ? 700 : 400} ${size}px ${family}`
    const pen = measuringPen(font)
    const lines = wrapped(pen, text, fullWidth)
    const box = pen.measureText(text)
    const ascent = Math.ceil(Math.max(box.fontBoundingBoxAscent, box.actualBoundingBoxAscent))
    const descent = Math.ceil(Math.max(box.fontBoundingBoxDescent, box.actualBoundingBoxDescent))
    const lineHeight = ascent + descent
    const width = Math.min(Math.ceil(Math.max(...lines.map(line => widthOf(pen, line)), 1)), fullWidth)
    return drawn(width, lines.length * lineHeight, font, canvas => {
      canvas.textAlign = 'center'
      for (const [index, line] of lines.entries()) {
        canvas.fillText(line, width / 2, index * lineHeight + ascent)
      }
    })
  },

  row(left, right) {
    const pen = measuringPen(rowFont)
    const [leftLines, rightLines] = [atMost(2, pen, left, half), atMost(2, pen, right, half)]
    const height = Math.max(leftLines.length, rightLines.length) * rowHeight
    return drawn(fullWidth, height, rowFont, canvas => {
      for (const [index, line] of leftLines.entries()) canvas.fillText(line, 0, index * rowHeight + baseline)
      canvas.textAlign = 'right'
      for (const [index, line] of rightLines.entries()) {
        canvas.fillText(line, fullWidth, index * rowHeight + baseline)
      }
    })
  },

  item(name, quantity, amount) {
    const pen = measuringPen(rowFont)
    return drawn(fullWidth, itemHeight, rowFont, canvas => {
      const second = itemHeight / 2 + baseline
      canvas.fillText(truncate(pen, name, fullWidth), 0, baseline)
      canvas.fillText(truncate(pen, quantity, half), 0, second)
      canvas.textAlign = 'right'
      canvas.fillText(truncate(pen, amount, half), fullWidth, second)
    })
  },
}

/** Loads the fonts for a text, since a canvas doesn't wait for them. If that fails, the phone's are used. */
export async function loadReceiptFonts(text: string) {
  await Promise.allSettled([400, 700].map(weight => document.fonts.load(`${weight} ${rowFont}`, text)))
}

type Pen = OffscreenCanvasRenderingContext2D

function measuringPen(font: string): Pen {
  return penOf(1, 1, font)
}

/** Returns a new canvas context. `willReadFrequently` keeps it in memory, where reading pixels is fast. */
function penOf(width: number, height: number, font: string): Pen {
  const pen = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })!
  pen.font = font
  return pen
}

function drawn(width: number, height: number, font: string, draw: (canvas: Pen) => void): Bitmap {
  const canvas = penOf(width, height, font)
  draw(canvas)
  const pixels = canvas.getImageData(0, 0, width, height).data
  const dots = new Uint8Array(width * height)
  for (let dot = 0; dot < dots.length; dot += 1) dots[dot] = pixels[dot * 4 + 3]! > inkFrom ? 1 : 0
  return { width, height, dots }
}

function widthOf(pen: Pen, text: string) {
  return pen.measureText(text.trimEnd()).width
}

/** Splits a text into lines. A word is broken only if it is wider than a whole line. */
function wrapped(pen: Pen, text: string, width: number): string[] {
  const lines = ['']
  for (const word of text.split(/(?<=\s)/)) {
    for (const piece of widthOf(pen, word) > width ? charactersOf(word) : [word]) {
      const line = lines.at(-1)!
      if (line !== '' && widthOf(pen, line + piece) > width) lines.push(piece)
      else lines[lines.length - 1] = line + piece
    }
  }
  return lines.map(line => line.trimEnd())
}

function atMost(count: number, pen: Pen, text: string, width: number): string[] {
  const lines = wrapped(pen, text, width)
  if (lines.length <= count) return lines
  return [...lines.slice(0, count - 1), truncate(pen, lines.slice(count - 1).join(' '), width)]
}

/** Returns the text on one line, shortened with an ellipsis if it is too wide. */
export function truncate(pen: Pen, text: string, width: number): string {
  if (widthOf(pen, text) <= width) return text
  const characters = charactersOf(text)
  const beginning = (length: number) => `${characters.slice(0, length).join('')}…`
  // A binary search: removing one letter at a time takes too long for a name with thousands of letters.
  let [fitting, tooLong] = [0, characters.length]
  while (tooLong - fitting > 1) {
    const middle = Math.floor((fitting + tooLong) / 2)
    if (widthOf(pen, beginning(middle)) <= width) fitting = middle
    else tooLong = middle
  }
  return beginning(fitting)
}

function charactersOf(text: string) {
  return Array.from(graphemes.segment(text), ({ segment }) => segment)
}
