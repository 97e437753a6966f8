import type { JsonFields } from '../../../common/api/json_fields'
import type { JsonInput } from '../../../common/api/json_text'

export type SellSettings = Partial<ReturnType<typeof readSellSettings>>

/** What the module itself doesn't read. It stays in the kept copy as it came, because the host can read that too. */
type Unread = JsonInput

/** How the counter sells, as the back-end keeps it. */
export const readSellSettings = (settings: JsonFields) => ({
  id: settings.json.id as Unread,
  partner_id: settings.json.partner_id as Unread,
  /** What the quick-sell calculator adds. */
  vat_percentage: settings.amount('vat_percentage'),
  auto_printing: settings.json.auto_printing as Unread,
  /** 1 when each receipt goes out by SMS. */
  sms_invoice: settings.int('sms_invoice'),
  vat_registration_number: settings.text('vat_registration_number'),
  show_vat_registration_number: settings.int('show_vat_registration_number'),
  /** 1 once the shop has uploaded the QR code of its own wallet. */
  has_qr_code: settings.int('has_qr_code'),
})
