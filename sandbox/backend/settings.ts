import { textOf } from './api_request.ts'
import { Refusal } from './refuse.ts'
import type { Routes } from './routes.ts'
import type { Shop } from './shop.ts'
import { videoOf } from './training_videos.ts'

/** The shop's settings for sales and receipts. */
export interface SettingsRecord {
  vat_percentage: number
  auto_printing: 0 | 1
  sms_invoice: 0 | 1
  vat_registration_number: string | null
  show_vat_registration_number: 0 | 1
  has_qr_code: 0 | 1
  printer_name: string | null
  printer_model: string | null
}

export function freshSettings(hasPrinter: boolean): SettingsRecord {
  return {
    vat_percentage: 5,
    auto_printing: hasPrinter ? 1 : 0,
    sms_invoice: 0,
    vat_registration_number: '003714285-0101',
    show_vat_registration_number: 1,
    has_qr_code: 0,
    printer_name: hasPrinter ? 'Thermal Printer 58' : null,
    printer_model: hasPrinter ? '66:22:B1:0C:4E:10' : null,
  }
}

const texts = ['vat_registration_number', 'printer_name', 'printer_model'] as const
const switches = ['auto_printing', 'sms_invoice', 'show_vat_registration_number'] as const

export const settings: Routes = {
  'GET pos/v1/settings': (_, shop) => saleSettings(shop),

  'GET pos/v1/settings/printer': (
    _,
    { partnerId, settings: { printer_name, printer_model, auto_printing } },
  ) => ({
    code: 200,
    message: 'Successful',
    data: {
      partner_id: partnerId,
      printer_name,
      printer_model,
      auto_printing,
      training_video: [videoOf('প্রিন্টার কানেক্ট করবেন যেভাবে', 0)],
    },
  }),

  /** Changes only the settings that are sent. */
  'POST pos/v1/settings': (call, shop) => {
    const changed = { ...shop.settings }
    for (const name of texts) changed[name] = textOf(call, name) ?? changed[name]
    for (const name of switches) {
      changed[name] = readSwitch(name, textOf(call, name) ?? String(changed[name]))
    }
    const vat = Number(textOf(call, 'vat_percentage') ?? changed.vat_percentage)
    if (!(vat >= 0 && vat <= 100)) throw new Refusal(400, 'The vat_percentage must be between 0 and 100.')
    changed.vat_percentage = vat
    shop.settings = changed
    return saleSettings(shop)
  },

  'POST pos/v1/vat-registration-number': (call, shop) => {
    const number = textOf(call, 'vat_registration_number')
    const shown = 'show_vat_registration_number'
    if (!number) throw new Refusal(400, 'The vat_registration_number is missing.')
    shop.settings[shown] = readSwitch(shown, textOf(call, shown))
    shop.settings.vat_registration_number = number
    return { code: 200, message: 'Successful' }
  },
}

/** Returns all settings except the printer's, which have a request of their own. */
function saleSettings({ partnerId, settings: { printer_name, printer_model, ...sale } }: Shop) {
  return { code: 200, message: 'Successful', settings: { id: 1, partner_id: partnerId, ...sale } }
}

function readSwitch(name: string, sent: string | undefined): 0 | 1 {
  if (sent !== '0' && sent !== '1') throw new Refusal(400, `The ${name} must be 0 or 1.`)
  return sent === '1' ? 1 : 0
}
