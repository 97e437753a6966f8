import { mapInSlices } from '../api/map_in_slices'
import type { Bitmap } from './bitmap'
import { EscPosBuilder } from './esc_pos_builder'
import type { ReceiptContent, ReceiptLine } from './receipt_content'

/** Draws texts as pictures, because the fonts of thermal printers have no Bengali letters. */
export interface ReceiptDrawing {
  /** Draws a text, on several centred lines if it is too long. The picture is as wide as the longest line. */
  textBlock(text: string, size: number, isBold: boolean): Bitmap
  row(left: string, right: string): Bitmap
  /** Draws the name, and the quantity and the amount below it. */
  item(name: string, quantity: string, amount: string): Bitmap
}

/** Returns a receipt in ESC/POS, the command language of thermal printers. */
export async function receiptTicket(
  { heading, body, closing }: ReceiptContent,
  drawing: ReceiptDrawing,
): Promise<Uint8Array> {
  const ticket = new EscPosBuilder()
  const print = (lines: ReceiptLine[]) => mapInSlices(lines, line => printLine(ticket, drawing, line))
  await print(heading)
  ticket.feed(2)
  await print(body)
  ticket.feed(2)
  await print(closing)
  ticket.cut()
  return ticket.bytes
}

function printLine(ticket: EscPosBuilder, drawing: ReceiptDrawing, line: ReceiptLine) {
  switch (line.kind) {
    case 'text': {
      const bitmap = drawing.textBlock(line.text, line.look === 'shop' ? 35 : 25, line.look === 'order')
      return ticket.image(bitmap, line.isCentered ? 'center' : 'left')
    }
    case 'separator':
      return ticket.text('-'.repeat(32))
    case 'item': {
      const quantity = `${line.quantity.toFixed(2)} x ${line.price}`
      return ticket.image(drawing.item(line.name, quantity, line.amount), 'left')
    }
    case 'amount':
      return ticket.image(drawing.row(line.label, line.value), 'center')
  }
}
