/*
 * Keeps the shop's profile, the printer's settings and the QR code as JSON preferences, one key
 * for each. Setters write through `AppPreference`; getters share one helper that fetches the JSON
 * and passes it to the reader of that type. A getter therefore gives undefined both for a missing
 * copy and for one its reader rejects.
 */
import { JsonFields } from '../../../../common/data_layer/api/json_fields'
import {
  type PrinterData,
  readPrinterData,
} from '../../../../common/data_layer/api/printer_settings/printer_data'
import { AppPreference } from '../../../../common/data_layer/app_preference/app_preference'
import { type Partner, readPartner } from './partner'
import { type QRData, readQRData } from './qr_data'

const partnerKey = 'partner_profile'
const printerKey = 'pos_printer'
const qrKey = 'pos_qr_code_data'

/** What the sale screens fetch once and keep on the phone. */
export class PosPreferenceRepository {
  async getPartnerData(): Promise<Partner | undefined> {
    return read(partnerKey, readPartner)
  }

  async setPartnerData(partner: Partner): Promise<void> {
    await AppPreference.setResponseJson(partnerKey, partner)
  }

  async getPrinterData(): Promise<PrinterData | undefined> {
    return read(printerKey, readPrinterData)
  }

  async setPrinterData({ printer_name, printer_model, auto_printing }: PrinterData): Promise<void> {
    // Picks the three fields by name, so that anything else the given object carries isn't stored.
    await AppPreference.setResponseJson(printerKey, { printer_name, printer_model, auto_printing })
  }

  static async getQRCodeData(): Promise<QRData | undefined> {
    return read(qrKey, readQRData)
  }

  /** Without data, the copy is forgotten. */
  static async setQRCodeData(data: QRData | undefined): Promise<void> {
    // `JSON.stringify(undefined)` gives undefined instead of a text; with null in its place the
    // text "null" is written over the old copy.
    await AppPreference.setValue(qrKey, JSON.stringify(data ?? null))
  }
}

/** Nothing also when the copy is spoilt: it is fetched anew then. */
async function read<Value>(key: string, reader: (fields: JsonFields) => Value): Promise<Value | undefined> {
  // This stands outside the `try`: a failure to fetch the preference reaches the caller, while a
  // failure of the reader ends as undefined.
  const json = await AppPreference.getResponseJson(key)
  try {
    return json === undefined ? undefined : reader(new JsonFields(json, key))
  } catch {
    return undefined
  }
}
