import { EscPosBuilder } from '../../../common/receipts/esc_pos_builder'

/** Returns a test print with a QR code, a text and a barcode. The printer also cuts the paper. */
export function getSampleTicket(): Uint8Array {
  const ticket = new EscPosBuilder()
  ticket.qrCode(import.meta.env.VITE_WEB_DOMAIN)
  ticket.text('-'.repeat(48))
  ticket.barcode('12345678904')
  ticket.cut()
  return ticket.bytes
}
