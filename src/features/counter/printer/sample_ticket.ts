import { EscPosBuilder } from '../../../common/receipts/esc_pos_builder'

/** Shows whether a printer prints pictures, text and barcodes, and cuts. */
export function getSampleTicket(): Uint8Array {
  const ticket = new EscPosBuilder()
  ticket.qrCode(import.meta.env.VITE_WEB_DOMAIN)
  ticket.text('-'.repeat(48))
  ticket.barcode('12345678904')
  ticket.cut()
  return ticket.bytes
}
