import { AppPreference } from '../../../common/host/preferences/app_preference'
import { readKeptCopy } from '../../../common/host/preferences/read_kept_copy'
import { type PrinterData, readPrinterData } from '../../../common/receipts/printer_data'
import { type Partner, readPartner } from './partner'
import { type QRData, readQRData } from './qr_data'

const partnerKey = 'partner_profile'
const printerKey = 'pos_printer'
const qrKey = 'pos_qr_code_data'

/** What the sale screens fetch once and keep on the phone. */
export class PosPreferenceRepository {
  getPartnerData(): Promise<Partner | undefined> {
    return readKeptCopy(partnerKey, readPartner)
  }

  async setPartnerData(partner: Partner): Promise<void> {
    await AppPreference.setResponseJson(partnerKey, partner)
  }

  getPrinterData(): Promise<PrinterData | undefined> {
    return readKeptCopy(printerKey, readPrinterData)
  }

  async setPrinterData({ printer_name, printer_model, auto_printing }: PrinterData): Promise<void> {
    await AppPreference.setResponseJson(printerKey, { printer_name, printer_model, auto_printing })
  }

  static getQRCodeData(): Promise<QRData | undefined> {
    return readKeptCopy(qrKey, readQRData)
  }

  /** Without data, the copy is forgotten. */
  static async setQRCodeData(data: QRData | undefined): Promise<void> {
    await AppPreference.setValue(qrKey, JSON.stringify(data ?? null))
  }
}
