import type { JsonFields } from '../../../../common/api/json_fields'

/** How the counter sells, as the back-end keeps it. */
export interface Settings {
  id?: number
  partner_id?: number
  /** What the quick-sell calculator adds. */
  vat_percentage?: string
  /** 1 when receipts print by themselves. */
  auto_printing?: number
  /** 1 when each receipt goes out by SMS. */
  sms_invoice?: number
  vat_registration_number?: string
  show_vat_registration_number?: number
  /** 1 once the shop has uploaded the QR code of its own wallet. */
  has_qr_code?: number
}

export function readSettings(settings: JsonFields): Settings {
  return {
    id: settings.int('id'),
    partner_id: settings.int('partner_id'),
    vat_percentage: settings.amount('vat_percentage'),
    auto_printing: settings.int('auto_printing'),
    sms_invoice: settings.int('sms_invoice'),
    vat_registration_number: settings.text('vat_registration_number'),
    show_vat_registration_number: settings.int('show_vat_registration_number'),
    has_qr_code: settings.int('has_qr_code'),
  }
}
