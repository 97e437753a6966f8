import type { JsonFields } from '../../../common/api/json_fields'

export type Settings = Partial<ReturnType<typeof readSettings>>

/** How the counter sells, as the back-end keeps it. */
export const readSettings = (settings: JsonFields) => ({
  id: settings.int('id'),
  partner_id: settings.int('partner_id'),
  /** What the quick-sell calculator adds. */
  vat_percentage: settings.amount('vat_percentage'),
  /** 1 when receipts print by themselves. */
  auto_printing: settings.int('auto_printing'),
  /** 1 when each receipt goes out by SMS. */
  sms_invoice: settings.int('sms_invoice'),
  vat_registration_number: settings.text('vat_registration_number'),
  show_vat_registration_number: settings.int('show_vat_registration_number'),
  /** 1 once the shop has uploaded the QR code of its own wallet. */
  has_qr_code: settings.int('has_qr_code'),
})
