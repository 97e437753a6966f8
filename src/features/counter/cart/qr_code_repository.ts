import type { Picture } from '../../../platform/pictures'
import { SettingsPreferenceRepository } from '../../settings/data/settings_preference_repository'
import { PosOrderApiRepository } from '../orders/pos_order_api_repository'
import { PosPreferenceRepository } from './pos_preference_repository'
import type { QRData } from './qr_data'

/** The QR code of the shop's own wallet, at the back-end and as the phone keeps it. */
export class QRCodeRepository {
  readonly #api = new PosOrderApiRepository()

  /** The kept code, else the one at the back-end, which is kept from then on. */
  async getQrCode(): Promise<QRData> {
    const kept = await PosPreferenceRepository.getQRCodeData()
    return (kept?.account_type ? kept : await this.renewQrCode()) ?? {}
  }

  async renewQrCode(): Promise<QRData | undefined> {
    const data = await this.#api.getQrCodeData()
    await PosPreferenceRepository.setQRCodeData(data)
    return data
  }

  /** From then on the old code must not be shown, even when the new one can't be read back. */
  async postQRCode(accountType: string | undefined, image: Picture): Promise<void> {
    await this.#api.postQRCode(accountType, image)
    await Promise.all([
      PosPreferenceRepository.setQRCodeData(undefined),
      new SettingsPreferenceRepository().setHasQrCode(),
    ])
  }
}
