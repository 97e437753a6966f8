import type { JsonFields } from '../../../common/api/json_fields'
import type { JsonInput } from '../../../common/api/json_text'

export type SellSettings = Partial<ReturnType<typeof readSellSettings>>

/**
 * A field that the module doesn't use. The phone's copy keeps it unchanged, because the host can read that
 * copy.
 */
type PassedThrough = JsonInput

/** Reads the settings from a reply or from the phone's copy. */
export const readSellSettings = (settings: JsonFields) => ({
  id: settings.json.id as PassedThrough,
  partner_id: settings.json.partner_id as PassedThrough,
  /** The VAT percentage of quick sales. */
  vat_percentage: settings.amount('vat_percentage'),
  auto_printing: settings.json.auto_printing as PassedThrough,
  /** 1 if each receipt is sent by SMS. */
  sms_invoice: settings.int('sms_invoice'),
  vat_registration_number: settings.text('vat_registration_number'),
  show_vat_registration_number: settings.int('show_vat_registration_number'),
  /** 1 if the shop has uploaded the QR code of its own wallet. */
  has_qr_code: settings.int('has_qr_code'),
})
